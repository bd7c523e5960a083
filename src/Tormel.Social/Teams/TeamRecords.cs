/*
 * Gives the JSON answers about teams their shape. A TeamResponse holds its members, each with a
 * PlayerInfo, and may carry a TeamStat with two lists of objectives. Join requests arrive as a
 * bare list of TeamMemberResponse instead. Team and TeamMember copy the values they need, so
 * screens work with those objects.
 */
using System.Text.Json.Serialization;

namespace Tormel.Social.Teams;

/// <summary>Who wants to join a team stands among its members as <see cref="REQUESTED"/>.</summary>
public enum TeamMemberRole
{
    /// <summary>
    /// As 0 it is also the role of a record in which none was set, which therefore doesn't count as
    /// a member.
    /// </summary>
    REQUESTED = 0,
    MEMBER = 1,
    COLEADER = 2,
    LEADER = 3,
}

public enum TeamType
{
    /// <summary>
    /// The default too: the empty Team that TeamManager.GetTeam falls back to reads as OPEN.
    /// </summary>
    OPEN = 0,
    CLOSED = 1,
}

/// <summary>A team as the server tells it.</summary>
public sealed record TeamResponse
{
    public int Badge { get; init; }
    public int Capacity { get; init; }
    public string Description { get; init; } = "";
    public string Name { get; init; } = "";
    public int RequiredLevel { get; init; }
    public int ServerId { get; init; }
    public int Size { get; init; }
    public int Stars { get; init; }
    public string TeamId { get; init; } = "";
    public List<TeamMemberResponse> TeamMembers { get; init; } = [];
    public TeamType TeamType { get; init; }
    public int WeeklyHelps { get; init; }
    /// <summary>
    /// Team takes this, Country and TeamStat only when it is first built; later updates leave them
    /// as they were.
    /// </summary>
    public int OnlineCount { get; init; }
    public string Country { get; init; } = "";
    public TeamStat? TeamStat { get; init; }
}

/// <summary>A member of a team, or somebody who wants to be one.</summary>
public sealed record TeamMemberResponse
{
    public int Helps { get; init; }
    public PlayerInfo PlayerInfo { get; init; } = new();
    public TeamMemberRole Role { get; init; }
    public int Score { get; init; }
    public string SocialId { get; init; } = "";
    /// <summary>
    /// Tells the teams apart when the player's own join requests are listed.
    /// </summary>
    public string TeamId { get; init; } = "";
}

public sealed record PlayerInfo
{
    public string PlayerName { get; init; } = "";
    public string ProfilePicture { get; init; } = "";
    public int Status { get; init; }
    public int Badge { get; init; }
    public string Country { get; init; } = "";
    public string Level { get; init; } = "";
}

/// <summary>What the team works towards together, last time and now.</summary>
public sealed record TeamStat
{
    /// <summary>
    /// The name is fixed here, so renaming the property doesn't change which JSON field is read.
    /// </summary>
    [JsonPropertyName("previous_stats")]
    public List<Objective> PreviousObjectives { get; init; } = [];

    [JsonPropertyName("current_stats")]
    public List<Objective> CurrentObjectives { get; init; } = [];
}

public sealed record Objective
{
    public string Id { get; init; } = "";
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public long Value { get; init; }
    public long Goal { get; init; }
    public long EndDate { get; init; }
}
