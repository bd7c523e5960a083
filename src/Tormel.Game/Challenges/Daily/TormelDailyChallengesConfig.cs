using Tormel.Game.Levels.Layouts;

namespace Tormel.Game.Challenges.Daily;

/// <summary>A calendar with a challenge for each day.</summary>
[Config("TormelDailyChallenges")]
public interface ITormelDailyChallengesConfig
{
    [Remote]
    bool EnableDailyChallenges { get; }

    /// <summary>First level of the main track with its button, counted from 1.</summary>
    int UnlockLevel { get; }

    /// <summary>How the days are played: against the clock and with counted moves.</summary>
    string MonthsConfigSet { get; }

    /// <summary>Taken in turn from day to day.</summary>
    DailyChallengeDifficulty[] Difficulties { get; }

    /// <summary>Levels of so many past months don't come again yet.</summary>
    int MonthCountToRemoveFromLevelPool { get; }

    /// <summary>One for each month of the year.</summary>
    string[] Trophies { get; }

    /// <summary>Won days that bring something; the last one only ends the row.</summary>
    int[] RewardSteps { get; }

    /// <summary>Levels that the days draw from: at least 31 more than the past months keep.</summary>
    PrefixedLevelSet LevelPool { get; }
}
