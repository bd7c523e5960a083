using Tormel.Game.Features.League.Week;

/// <summary>The league is open but has not been introduced.</summary>
[Unique]
public sealed class LeaderboardReadyToInitializeComponent : IComponent;

[Unique]
public sealed class LeaderboardInitializedComponent : IComponent;

[Unique, Saved("Tormel.Leaderboard.IntroPopupSeen")]
public sealed class LeaderboardIntroPopupSeenComponent : IComponent;

/// <summary>When the present week began.</summary>
[Unique]
public sealed class LeaderboardStartTimeComponent : IComponent
{
    public DateTime Value;
}

[Unique]
public sealed class LeaderboardStartNewWeekComponent : IComponent;

/// <summary>Number of weeks played.</summary>
[Unique, Saved("Leaderboard.LifetimeJoins", 0)]
public sealed class LeaderboardLifetimeJoinsComponent : IComponent
{
    public int Value;
}

[Unique, Event(Any), Saved("Leaderboard.League", LeaderboardLeagueType.Bronze)]
public sealed class LeaderboardCurrentLeagueComponent : IComponent
{
    public LeaderboardLeagueType Value;
}

[Unique, Saved("Leaderboard.Rank", 998)]
public sealed class LeaderboardCurrentRankComponent : IComponent
{
    public int Value;
}

/// <summary>Points of the week.</summary>
[Unique, Event(Any), Saved("Leaderboard.MoveAmount", 0)]
public sealed class LeaderboardTotalMoveAmountComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class LeaderboardPreviousMoveAmountComponent : IComponent
{
    public int Value;
}

/// <summary>Places won since the ranking was last shown.</summary>
[Unique]
public sealed class LeaderboardRankIncreaseAmountComponent : IComponent
{
    public int Value;
}

/// <summary>Places lost since the ranking was last shown.</summary>
[Unique]
public sealed class LeaderboardRankDecreaseAmountComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class LeaderboardReadyToLeagueUpComponent : IComponent;

[Unique]
public sealed class LeaderboardLeagueUppedComponent : IComponent;

/// <summary>Counts as a move, for trying the league out.</summary>
[Unique]
public sealed class LeaderboardFakeMoveComponent : IComponent;
