using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Levels.Saving;

/// <summary>What is left of a level in progress.</summary>
public sealed class LevelStateSave
{
    public BlockData[] RemainingBlocks { get; set; } = [];

    /// <summary>-1 when the level has no limit.</summary>
    public int MovesRemaining { get; set; } = -1;
}
