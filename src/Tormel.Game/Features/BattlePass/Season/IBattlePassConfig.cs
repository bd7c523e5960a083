namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>
/// The rules of one season. What all seasons have in common stands in the tuning file; each season has a file of its own in
/// `content/seasons` with what is different there.
/// </summary>
[Config("BattlePass")]
public interface IBattlePassConfig
{
    /// <summary>Names the season in saved keys and events. One that comes every year also bears the year: "Easter2027".</summary>
    string EventId { get; }
    string TrackingId => EventId;
    bool BattlePassEnabled { get; }

    /// <summary>The levels of the pass in order.</summary>
    IReadOnlyList<BattlePassLevelConfig> Levels { get; }
    int InitialBattlePassLevel { get; }

    /// <summary>Colours, figure and texts.</summary>
    SeasonLook Look { get; }

    /// <summary>The season can begin only between <see cref="StartDate"/> and <see cref="EndDate"/>.</summary>
    bool HasLimitedDateRange { get; }

    /// <summary>Month and day for every year, "03/15", or one day, "03/15/2027".</summary>
    string StartDate { get; }

    /// <summary>Written alike. The season is over when this day begins.</summary>
    string EndDate { get; }

    /// <summary>Midnight at the beginning; null when the text is no date.</summary>
    DateTime? Start => SeasonDate.Parse(StartDate);
    DateTime? End => SeasonDate.Parse(EndDate);

    /// <summary>The season ends for all at <see cref="EndDate"/>.</summary>
    bool ActiveUntilEndDate { get; }

    /// <summary>How long it lasts for each player otherwise.</summary>
    int DurationSeconds { get; }

    /// <summary>Each level won gives the season a chance to begin.</summary>
    bool StartOnCompletedLevels { get; }

    /// <summary>A level of the main track, counted from 1.</summary>
    int BattlePassStartLevel { get; }

    /// <summary>Levels to wait before the season is introduced.</summary>
    int BattlePassIntroPopupShowLevelOffset { get; }

    /// <summary>From this many minutes before the end the countdown looks urgent.</summary>
    int CountdownMinutesTillUrgency { get; }

    /// <summary>Who hasn't reached the last level gets some time after the end.</summary>
    bool LastChanceEnabled { get; }
    int LastChanceDurationSeconds { get; }

    /// <summary>A finger points at the first reward.</summary>
    bool TutorialEnabled { get; }

    /// <summary>For a while each token counts several times.</summary>
    bool TokensBoosterEnabled { get; }

    /// <summary>Every so many ranks the player gets that.</summary>
    int RankUpTokenMultiplierInterval { get; }
    int TokensBoosterMultiplier { get; }
    int TokensBoosterDurationSeconds { get; }
    bool NotificationsEnabled { get; }

    /// <summary>What the player is reminded of.</summary>
    IReadOnlyList<SeasonNote> NotificationsList { get; }

    /// <summary>Each new level of the main track brings tokens.</summary>
    bool ReceiveTokensFromLevelComplete { get; }
    int TokenFromLevelComplete { get; }

    /// <summary>Goals bring tokens.</summary>
    bool ReceiveTokensFromDailyReward { get; }
    int TokenFromDailyRewardCompleteMin { get; }
    int TokenFromDailyRewardCompleteMax { get; }

    /// <summary>A won challenge of the day brings tokens.</summary>
    bool ReceiveTokensFromDailyChallenge { get; }
    int TokenFromDailyChallengeCompleteMin { get; }
    int TokenFromDailyChallengeCompleteMax { get; }

    /// <summary>Blocks of the main track hold tokens.</summary>
    bool SpawnTokenBlocks { get; }
    int TokenFromBlockMin { get; }
    int TokenFromBlockMax { get; }

    /// <summary>Cleared blocks until the next one with tokens.</summary>
    int TokenBlockFrequency { get; }

    /// <summary>One more than this may come in a day.</summary>
    int TokenBlockDailyCap { get; }

    /// <summary>Part of the saved key that counts the day's blocks.</summary>
    string TokenBlockDailyCapKey { get; }

    /// <summary>The model of such a block.</summary>
    string TokenBlockPrefab { get; }
}
