/*
 * Holds the state of the daily challenges as unique components: the level being played, the month
 * data, the month in view and the signals between systems.
 */
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Features.Challenges.Daily;

[Unique]
public sealed class CurrentDailyChallengeLevelComponent : IComponent
{
    public TormelPrefabLevel Level;
    public DailyChallengeDifficulty Difficulty;
}

[Unique]
public sealed class DailyChallengesMonthDataComponent : IComponent
{
    public List<DailyChallengeMonthData> Value;
}

[Unique]
public sealed class DailyChallengeMenuMetadataComponent : IComponent
{
    public string OpeningLocation;
}

/// <summary>
/// Cleanup destroys the entity that carries this flag, so a win is a passing signal and can be
/// raised again for another day.
/// </summary>
[Unique, Event(Any), Cleanup(DestroyEntity, Order = 12)]
public sealed class DailyChallengeCompletedComponent : IComponent;

[Unique]
public sealed class DailyChallengeNotificationComponent : IComponent;

/// <summary>The event log knows that the calendar is open.</summary>
[Unique, Saved("DailyChallenge.FeatureUnlocked")]
public sealed class DailyChallengesFirstTimeOpenComponent : IComponent;

[Unique, Event(Any)]
public sealed class AllDailyChallengesUnlockedComponent : IComponent;

/// <summary>The month that the calendar shows.</summary>
[Unique]
public sealed class FocusedDailyChallengeMonthComponent : IComponent
{
    public DateTime Value;
}

[Unique]
public sealed class LastDailyChallengePlayedMetadataComponent : IComponent
{
    /// <summary>
    /// The day that the level belongs to, which is the one marked as won, even if it isn't today.
    /// </summary>
    public DateTime Date;
    public string Location;
    public string UnlockType;
    public int LevelId;
}
