namespace Tormel.Game.BattlePass.Season;

/// <summary>The rules of one season.</summary>
public interface IBattlePassConfig
{
    [Remote]
    bool BattlePassEnabled { get; }

    /// <summary>The season that this is, in saved keys too.</summary>
    string EventId { get; }

    /// <summary>Names the season in events.</summary>
    string TrackingId { get; }

    /// <summary>The levels of the pass in order.</summary>
    IReadOnlyList<BattlePassLevelConfig> Levels { get; }
    int InitialBattlePassLevel { get; }

    /// <summary>From this many minutes before the end the countdown looks urgent.</summary>
    int CountdownMinutesTillUrgency { get; }
    bool LastChanceEnabled { get; }
    int LastChanceDurationSeconds { get; }
    bool TokensBoosterEnabled { get; }
    int TokensBoosterMultiplier { get; }
    int TokensBoosterDurationSeconds { get; }

    /// <summary>The season can begin only between <see cref="StartDate"/> and <see cref="EndDate"/>.</summary>
    bool HasLimitedDateRange { get; }

    /// <summary>Month and day with a slash, such as "03/15": the season comes every year.</summary>
    [Remote]
    string StartDate { get; }

    /// <summary>The last day, written alike.</summary>
    [Remote]
    string EndDate { get; }

    /// <summary>How long a player's season lasts, unless it ends for all at once.</summary>
    [Remote]
    int DurationSeconds { get; }

    /// <summary>The season ends for all at <see cref="EndDate"/>.</summary>
    bool ActiveUntilEndDate { get; }
    bool NotificationsEnabled { get; }
    bool TutorialEnabled { get; }
    bool ReceiveTokensFromLevelComplete { get; }
    int TokenFromLevelComplete { get; }

    /// <summary>Each level won gives the season a chance to begin.</summary>
    bool StartOnCompletedLevels { get; }

    /// <summary>A level of the main track, counted from 1.</summary>
    int BattlePassStartLevel { get; }

    /// <summary>Levels to wait before the season is introduced.</summary>
    int BattlePassIntroPopupShowLevelOffset { get; }
}
