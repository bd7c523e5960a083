/// <summary>The day of the reward.</summary>
public sealed class DailyRewardIdComponent : IComponent
{
    [PrimaryEntityIndex]
    public int Value;
}

/// <summary>Days in a row on which the player came.</summary>
[GameState, Unique, Event(Any), Saved("Tormel DailyReward.Streak")]
public sealed class DailyRewardStreakComponent : IComponent
{
    public int Value;
}

[Event(Self)]
public sealed class DailyRewardAwardedComponent : IComponent;

[Unique]
public sealed class DailyRewardClaimedComponent : IComponent;

[Event(Self), Cleanup(RemoveComponent, Order = 19)]
public sealed class DailyRewardCollectedComponent : IComponent;
