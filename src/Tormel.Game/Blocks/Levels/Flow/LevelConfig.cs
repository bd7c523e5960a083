namespace Tormel.Game.Blocks.Levels.Flow;

[Config("Level", IsPreset = true)]
public interface ILevelConfig
{
    /// <summary>Completed levels at which the game says thank you.</summary>
    [Remote]
    int RatePopupLevelStart { get; }

    /// <summary>Levels until it does so again; 0 = once only.</summary>
    [Remote]
    int RatePopupLevelInterval { get; }

    /// <summary>Levels before this one are free of adverts.</summary>
    [Remote]
    int MinLevelForAds { get; }

    /// <summary>Completed levels from which hint and skip show.</summary>
    int MinLevelForBottomUi { get; }

    /// <summary>Share of the levels, from the first on, that doesn't come back after the last.</summary>
    float RemovedLowerLevels { get; }

    /// <summary>The levels come back shuffled within so many groups, so that they still get harder.</summary>
    int ShuffleGroups { get; }

    /// <summary>Seconds from the last block to the popup.</summary>
    float WinAnimationDuration { get; }

    /// <summary>Seconds from a lost level to the popup.</summary>
    float FailAnimationDuration { get; }

    /// <summary>Seconds from the last block to the confetti.</summary>
    float WinParticlesDelay { get; }
    Sound LevelCompleteSfx { get; }
    Sound LevelFailedSfx { get; }
    Sound LevelCompleteConfettiSfx { get; }
}
