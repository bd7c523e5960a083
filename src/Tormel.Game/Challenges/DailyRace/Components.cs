using Tormel.Game.Challenges.DailyRace;

[Unique, Event(Any)]
public sealed class DailyRaceStatusComponent : IComponent
{
    public DailyRaceStatus Value;
}

[Unique, Event(Any), Event(Any, Removed)]
public sealed class DailyRaceDifficultyComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class DailyRaceStartTimeComponent : IComponent
{
    public DateTime Value;
}

/// <summary>Days since the last race.</summary>
[Unique]
public sealed class DailyRaceIntervalComponent : IComponent
{
    public int Value;
}

/// <summary>How many more times the offer stays away after a refusal.</summary>
[Unique]
public sealed class DailyRaceCoolDownMilestoneComponent : IComponent
{
    public int Value;
}

/// <summary>The number of a racer; 0 is the player.</summary>
public sealed class DailyRacePlayerIdComponent : IComponent
{
    [PrimaryEntityIndex]
    public int Value;
}

public sealed class DailyRacePlayerNameComponent : IComponent
{
    public string Value;
}

/// <summary>The player among the racers.</summary>
[Unique]
public sealed class DailyRaceSelfComponent : IComponent;

/// <summary>How a simulated racer gets on.</summary>
public sealed class DailyRaceNpcIndexComponent : IComponent
{
    public int Value;
}

/// <summary>How far a racer has come.</summary>
public sealed class DailyRaceMilestoneComponent : IComponent
{
    public int Value;
}

public sealed class DailyRaceRankComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class DailyRacePreviousRankComponent : IComponent
{
    public int Value;
}

[Unique, Cleanup(DestroyEntity, Order = 33)]
public sealed class DailyRaceResetPlayersComponent : IComponent;

[Unique, Event(Any), Cleanup(DestroyEntity, Order = 10)]
public sealed class DailyRaceNeedUpdateComponent : IComponent;

[Event(Any), Cleanup(DestroyEntity, Order = 15)]
public sealed class OpenDailyRaceExtendableUiComponent : IComponent;

[Event(Any), Cleanup(DestroyEntity, Order = 27)]
public sealed class CloseDailyRaceExtendableUiComponent : IComponent;
