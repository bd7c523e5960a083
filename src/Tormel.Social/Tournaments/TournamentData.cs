using System.Text.Json.Serialization;

namespace Tormel.Social.Tournaments;

public enum TournamentState
{
    Pending = 0,
    Running = 1,
    Completed = 2,
}

/// <summary>One run of a tournament. The schedule tells this week's from last week's.</summary>
public sealed record TournamentData
{
    [JsonPropertyName("id")]
    public int TournamentId { get; init; }
    public int ScheduleId { get; init; }

    /// <summary>Seconds since 1970, as all dates of tournaments.</summary>
    public long StartDate { get; init; }
    public long EndDate { get; init; }

    [JsonPropertyName("state")]
    public TournamentState TournamentState { get; init; }
}
