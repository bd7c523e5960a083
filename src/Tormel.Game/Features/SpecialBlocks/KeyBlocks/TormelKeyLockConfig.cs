namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>A key opens a lock that holds its neighbours.</summary>
[Config("TormelKeyLock")]
public interface ITormelKeyLockConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>Where key and lock are, level by level.</summary>
    IReadOnlyList<KeyLockLevelData> LevelData { get; }
}
