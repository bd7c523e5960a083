namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>A race of a day against players that the game makes up.</summary>
[Config("DailyRace", RemotePrefix = "TormelDailyRace")]
public interface IDailyRaceConfig
{
    [Remote]
    bool EnableDailyRace { get; }

    /// <summary>First level of the main track that offers it, counted from 1.</summary>
    [Remote]
    int DailyRaceUnlockLevel { get; }

    /// <summary>Ranks to reach in it.</summary>
    [Remote]
    int DailyRaceMilestoneGoal { get; }
    int DailyRaceDurationMinutes { get; }

    /// <summary>Level starts after a race until the next offer.</summary>
    int DailyRaceIntervalLevel { get; }

    /// <summary>Level starts without an offer after a no.</summary>
    int DailyRaceOnCancelShowOfferPopupAfterMilestone { get; }
    string MilestoneNameLocalizationKey { get; }
    string MilestoneNamePluralLocalizationKey { get; }

    /// <summary>Levels count instead of ranks; with both, each would count twice.</summary>
    bool UseLevelsAsMilestone { get; }

    /// <summary>Taking part costs a break.</summary>
    bool EnableDailyRaceEntryRv { get; }

    /// <summary>Coins by place; at least three.</summary>
    string DailyRaceRewards { get; }

    /// <summary>How fast each rival is; 1 arrives when the time is up.</summary>
    string DailyRaceNpcSpeed { get; }

    /// <summary>The player chooses how hard it is.</summary>
    bool EnableDailyRaceDifficulties { get; }

    /// <summary>Ranks to reach, from easy to hard.</summary>
    string DailyRaceDifficultyRaceLevels { get; }
    string DailyRaceDifficultyRewardsEasy { get; }
    string DailyRaceDifficultyRewardsMedium { get; }
    string DailyRaceDifficultyRewardsHard { get; }
    string DailyRaceDifficultyNpcSpeedModifiers { get; }

    /// <summary>Points of curves that rivals follow: share of the way at each share of the time.</summary>
    Vector2[][] DailyRaceNpcProgress { get; }
    string MilestoneGoalParameterName { get; }
}
