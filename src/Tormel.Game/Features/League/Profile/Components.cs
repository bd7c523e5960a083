[Unique, Saved("Leaderboard.Name", "Player")]
public sealed class LeaderboardPlayerNameComponent : IComponent
{
    public string Value;
}

[Unique, Event(Any), Saved("TORMEL_LEADERBOARD_FLAG_ID", "")]
public sealed class LeaderboardPlayerFlagIdComponent : IComponent
{
    public string Value;
}

/// <summary>The share of all players that the player is ahead of.</summary>
[Unique, Saved("Tormel.Leaderboard.PlayerPercentage", int.MaxValue)]
public sealed class LeaderboardPlayerPercentageComponent : IComponent
{
    public int Value;
}
