using Tormel.Game.Features.Challenges.DailyRace;

[Unique, Event(Any), Saved("DailyRace.Rewarded", DailyRaceStatus.None)]
public sealed class DailyRaceStatusComponent : IComponent
{
    public DailyRaceStatus Value;
}

/// <summary>0 = easy, 2 = hard. Nobody carries it where there was nothing to choose.</summary>
[Unique, Event(Any), Event(Any, Removed), Saved("DailyRace.Difficulty", IsOptional = true)]
public sealed class DailyRaceDifficultyComponent : IComponent
{
    public int Value;
}

/// <summary>When the race was offered, in UTC.</summary>
[Unique, Saved("DailyRace.StartTime", IsOptional = true)]
public sealed class DailyRaceStartTimeComponent : IComponent
{
    public DateTime Value;
}

/// <summary>Levels begun since the last race.</summary>
[Unique, Saved("DailyRace.Interval", 99)]
public sealed class DailyRaceIntervalComponent : IComponent
{
    public int Value;
}

/// <summary>Level starts at which the offer still stays away after a refusal.</summary>
[Unique, Saved(DailyRaceSaves.CoolDownKey, IsOptional = true)]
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

/// <summary>The place, from 0.</summary>
public sealed class DailyRaceRankComponent : IComponent
{
    public int Value;
}

/// <summary>The place in the last race, from 1; 0 before the first.</summary>
[Unique, Saved("DailyRace.PreviousRank", 0)]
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
