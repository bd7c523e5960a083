namespace Tormel.Game.SpecialBlocks.RotatingBlocks;

/// <summary>Blocks that turn on the spot.</summary>
[Config("RotateBlocks")]
public interface IRotateBlocksConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>Which of the tables below is in use, counted from 0.</summary>
    [Remote]
    int ActiveConfigurationSet { get; }

    /// <summary>Completed levels before the first one.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>A level needs so many plain blocks to get any.</summary>
    int MinAmountOfFreeBlocksToSpawnRotateBlock { get; }

    /// <summary>Tables: such blocks on each level of the main track.</summary>
    int[][] LevelConfiguration { get; }
}
