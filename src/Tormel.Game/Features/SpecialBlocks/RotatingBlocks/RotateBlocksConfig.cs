namespace Tormel.Game.Features.SpecialBlocks.RotatingBlocks;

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

    /// <summary>Tables: such blocks by the level's number, as the player reads it; none on all others.</summary>
    Dictionary<int, int>[] LevelConfiguration { get; }
}
