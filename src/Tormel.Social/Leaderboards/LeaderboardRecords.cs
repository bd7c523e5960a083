using Tormel.Social.Profiles;

namespace Tormel.Social.Leaderboards;

/// <summary>A leaderboard as the server has it: of the world, and of the player's country.</summary>
public sealed record LeaderboardContainer
{
    public string Country { get; init; } = "";
    public LeaderboardRecords Global { get; init; } = new();
    public LeaderboardRecords Local { get; init; } = new();
}

public sealed record LeaderboardRecords
{
    /// <summary>When the board begins anew, in seconds since 1970; 0 = never.</summary>
    public long Next { get; init; }
    public List<BoardPlayer> Records { get; init; } = [];
}

public class LeaderboardRequest(int leaderboardId) : SocialBaseData
{
    public int LeaderboardId { get; } = leaderboardId;
}

/// <param name="operation">"set" or "incr".</param>
public sealed class LeaderboardPlayerRequest(int leaderboardId, int score, string operation)
    : LeaderboardRequest(leaderboardId)
{
    public int Score { get; } = score;
    public string Operation { get; } = operation;
}
