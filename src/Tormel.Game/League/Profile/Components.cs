[Unique]
public sealed class LeaderboardPlayerNameComponent : IComponent
{
    public string Value;
}

[Unique, Event(Any)]
public sealed class LeaderboardPlayerFlagIdComponent : IComponent
{
    public string Value;
}

/// <summary>The share of all players that the player is ahead of.</summary>
[Unique]
public sealed class LeaderboardPlayerPercentageComponent : IComponent
{
    public int Value;
}
