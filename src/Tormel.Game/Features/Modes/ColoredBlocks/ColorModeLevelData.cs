using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>A level of the coloured blocks mode.</summary>
public sealed record ColorModeLevelData
{
    /// <summary>Without effect: the mode saves the number of its level.</summary>
    public int Index { get; set; }

    public required TormelPrefabLevel TormelPrefabLevel { get; init; }
    public int MovementLimit { get; init; }

    /// <summary>Moves that going on after a fail adds.</summary>
    public int MovementRefillAmount { get; init; }

    /// <summary>Deals the colours.</summary>
    public int RandomSeed { get; init; } = 2546526;
    public IReadOnlyList<ObjectiveData> ObjectiveDatas { get; init; } = [];

    /// <summary>A colour a block; empty when the seed deals them.</summary>
    public IReadOnlyList<ObjectiveColor> SavedLevelColorConfig { get; init; } = [];
}
