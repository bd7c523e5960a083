using Tormel.Game.Features.League.EndlessRanking;

/// <summary>The player's line in the endless ranking.</summary>
[Unique, Event(Any)]
public sealed class LeaderboardPlayerComponent : IComponent
{
    public LeaderboardPlayerData Value;
}

[Unique]
public sealed class LeaderboardIconsComponent : IComponent
{
    public string[] Values;
}

/// <summary>The player's place in the endless ranking.</summary>
[Unique]
public sealed class TormelLeaderboardRankComponent : IComponent
{
    public int Value;
}
