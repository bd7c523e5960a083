namespace Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

/// <summary>A block turns golden while the player clears others; it holds coins.</summary>
[Config("GoldenBlock", RemotePrefix = "InteractiveCoinMultiplier")]
public interface IGoldenBlockConfig
{
    /// <summary>Seconds until one can refuse to multiply the coins.</summary>
    [Remote]
    float GoldenBlockDelayToShowCancelButtonInSeconds { get; }

    /// <summary>Golden blocks come on the main track; without it there are none at all.</summary>
    [Remote]
    bool GoldenBlockNormalLevelEnabled { get; }

    [Remote]
    bool GoldenBlockDailyChallengesEnabled { get; }

    [Remote]
    bool GoldenBlockChallengesEnabled { get; }

    [Remote]
    bool GoldenBlockEndlessEnabled { get; }

    [Remote]
    bool GoldenBlockContagiousModeEnabled { get; }

    /// <summary>Smaller levels have none.</summary>
    [Remote]
    int MinimumNumberOfBlocksPerLevelToEnableGoldenBlock { get; }

    /// <summary>Cleared blocks until the next one, where no table says otherwise.</summary>
    [Remote]
    int NumberOfMovedBlocksToSpawnGoldenBlock { get; }

    /// <summary>First level with them, counted from 1.</summary>
    [Remote]
    int LevelToUnlockGoldenBlock { get; }

    /// <summary>Cleared blocks for each level, as JSON text; 9999 = none there.</summary>
    [Remote]
    string GoldenBlockExplicitFrequency { get; }

    /// <summary>Coins in one, at least.</summary>
    [Remote]
    int MinCoinsGoldenBlock { get; }

    /// <summary>They stay below this.</summary>
    [Remote]
    int MaxCoinsGoldenBlock { get; }

    /// <summary>A tap on one collects them all.</summary>
    [Remote]
    bool GoldenBlockCollectAllEnabled { get; }

    /// <summary>With fewer blocks left a tap always does.</summary>
    [Remote]
    int MinBlockCountLeftToCollectAllGoldenBlocks { get; }

    [Remote]
    bool GoldenBlockInLevelCapEnabled { get; }

    /// <summary>So many at once, at most.</summary>
    [Remote]
    int GoldenBlockInLevelCap { get; }

    /// <summary>With so few blocks left no more come.</summary>
    [Remote]
    int MinBlockCountToSpawnGoldenBlock { get; }

    /// <summary>With fewer blocks left one that is in the way turns golden.</summary>
    [Remote]
    int SmartGoldenBlockReplacementThreshold { get; }

    /// <summary>It stays to be seen until its popup has closed.</summary>
    [Remote]
    bool DelayGoldenBlockDestruction { get; }

    /// <summary>First level on which refusing may bring an advert.</summary>
    int MinGoldenBlockInterstitialLevel { get; }

    /// <summary>So often the game looks for a block that can be seen, more closely each time.</summary>
    int MaxAttemptsToFindGoldenBlockCandidate { get; }

    /// <summary>Rows and columns of points that it looks at first.</summary>
    int InitialPrecisionToFindGoldenBlockCandidate { get; }
    string GoldenBlockDefaultModel { get; }
}
