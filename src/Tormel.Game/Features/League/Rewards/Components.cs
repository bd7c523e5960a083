using Tormel.Game.Features.League.Rewards;

/// <summary>What the player has taken this week.</summary>
[Unique]
public sealed class LeaderboardWeeklyClaimStatusComponent : IComponent
{
    public LeaderboardClaimedRewards ClaimedRewards;
    public int LastClaimedLeagueReward;
}

/// <summary>What the popup hands out.</summary>
[Unique]
public sealed class LeaderboardRewardResultComponent : IComponent
{
    public List<LeaderboardReward> Value;
}

[Unique]
public sealed class LeaderboardRewardTrackingComponent : IComponent
{
    public string Trigger;
    public string Details;
    public string UnlockType;
    public string Method;
}

[Unique]
public sealed class ShowLeaderboardRewardPopupComponent : IComponent;
