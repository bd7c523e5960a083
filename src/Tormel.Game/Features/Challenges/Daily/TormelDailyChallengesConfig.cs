namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>A calendar with a challenge for each day.</summary>
[Config("TormelDailyChallenges")]
public interface ITormelDailyChallengesConfig
{
    [Remote]
    bool EnableDailyChallenges { get; }

    /// <summary>First level of the main track with its button, counted from 1.</summary>
    int UnlockLevel { get; }

    /// <summary>
    /// The set of months that counts, by its key. "TimeAndMoves" is played against the clock and with counted moves.
    /// </summary>
    string MonthsConfigSet { get; }

    /// <summary>The calendar begins with these months; all later ones draw their levels from the pools.</summary>
    MonthConfigSet[] MonthConfigSets { get; }

    /// <summary>Taken in turn from level to level.</summary>
    DailyChallengeDifficulty[] Difficulties { get; }

    /// <summary>Levels of so many past months don't come again yet.</summary>
    int MonthCountToRemoveFromLevelPool { get; }

    /// <summary>The toy that stands for each month of the year; its pieces are numbered from 1.</summary>
    string[] Trophies { get; }

    /// <summary>Won days that bring a piece of the trophy; the last one only ends the row.</summary>
    int[] RewardSteps { get; }

    /// <summary>
    /// The month of a pool plays its levels first. From then on they are among those that every month draws from: at least
    /// 31 more than the past months keep.
    /// </summary>
    DailyChallengesLevelPool[] LevelPool { get; }

    MonthConfigSet GetActiveSet() =>
        Array.Find(MonthConfigSets, set => set.Key == MonthsConfigSet) ?? MonthConfigSets[0];
}
