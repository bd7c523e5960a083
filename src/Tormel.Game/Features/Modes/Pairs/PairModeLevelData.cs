namespace Tormel.Game.Features.Modes.Pairs;

/// <summary>A level of the pair mode.</summary>
public sealed record PairModeLevelData
{
    /// <summary>Deals the pictures.</summary>
    public int RandomSeed { get; init; } = 235345342;
    public IReadOnlyList<Material> LevelMaterials { get; init; } = [];
    public bool IsBombBlocksDisabled { get; init; }

    /// <summary>The level has a number of bombs of its own.</summary>
    public bool IsBombBlockCountOverriden { get; init; }
    public int OverrideBombBlockCount { get; init; }
}
