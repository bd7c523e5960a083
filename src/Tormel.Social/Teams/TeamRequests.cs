using System.Text.Json.Serialization;

namespace Tormel.Social.Teams;

/// <summary>A question about the player's own team, or about no team.</summary>
public sealed class OwnTeamRequest : SocialBaseData;

/// <param name="level">Teams are suggested that suit it.</param>
public sealed class SuggestTeamsRequest(long level) : SocialBaseData
{
    public long Level { get; } = level;
}

public sealed class SearchTeamsRequest(string search) : SocialBaseData
{
    public string Search { get; } = search;
}

public sealed class TeamRequest(string teamId) : SocialBaseData
{
    public string TeamId { get; } = teamId;
}

/// <summary>What a leader decides about a team.</summary>
public sealed class TeamSettingsRequest(
    string name,
    int capacity,
    int requiredLevel,
    TeamType teamType,
    string description,
    int badge
) : SocialBaseData
{
    public int Badge { get; } = badge;
    public int Capacity { get; } = capacity;
    public string Name { get; } = name;
    public int RequiredLevel { get; } = requiredLevel;
    public TeamType TeamType { get; } = teamType;
    public string Description { get; } = description;
}

/// <summary>Something is done to a member, or to somebody who wants to be one.</summary>
public sealed class TeamMemberRequest(string targetSocialId) : SocialBaseData
{
    public string TargetSocialId { get; } = targetSocialId;
}

public sealed class IncrementStatRequest(int incrementValue, string statId) : SocialBaseData
{
    [JsonPropertyName("incr_val")]
    public int IncrementValue { get; } = incrementValue;

    [JsonPropertyName("stat_meta_id")]
    public string StatId { get; } = statId;
}
