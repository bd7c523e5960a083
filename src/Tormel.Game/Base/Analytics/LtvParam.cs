namespace Tormel.Game.Base.Analytics;

/// <summary>Live values that features publish for others.</summary>
public enum LtvParam
{
    IdleCollect,
    IdleUpgrades,
    SkinsUnlocked,
    Retries,
    LevelStarts,
    LevelStartsFirstSession,
    LevelCompletes,
    LevelCompletesFirstSession,
    MaxLevel,
}
