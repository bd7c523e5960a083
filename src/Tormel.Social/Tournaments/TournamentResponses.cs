using System.Text.Json.Serialization;
using Tormel.Social.Profiles;

namespace Tormel.Social.Tournaments;

/// <summary>All tournaments there are.</summary>
public sealed record TournamentsResponse
{
    public long ServerTime { get; init; }

    /// <summary>An answer without them says nothing, and scores wait for those that it leaves out.</summary>
    [JsonRequired]
    public List<TournamentData> Tournaments { get; init; } = [];
}

/// <summary>Those that the player has joined.</summary>
public sealed record MyTournamentsResponse
{
    [JsonPropertyName("tournaments")]
    public List<TournamentAndScheduleId> MyTournamentIds { get; init; } = [];
}

public sealed record TournamentAndScheduleId
{
    public int TournamentId { get; set; }
    public int ScheduleId { get; init; }

    /// <summary>Some answers call it so.</summary>
    [JsonInclude]
    int Id
    {
        set => TournamentId = value;
    }
}

/// <summary>Those that are over for the player.</summary>
public sealed record MyTournamentResultsResponse
{
    [JsonPropertyName("tournaments")]
    public List<TournamentData> MyTournamentResults { get; init; } = [];
}

/// <summary>Who takes part, and with what score.</summary>
public sealed record TournamentBoardResponse
{
    public List<BoardPlayer> BoardPlayers { get; init; } = [];
}

/// <summary>An answer without it comes from something on the way that has never seen a score.</summary>
public sealed record TournamentAddScoreResponse([property: JsonRequired] int AddedScore);

/// <summary>A match between players, as it was handed in.</summary>
public sealed record TournamentMatchItem
{
    public int GameId { get; init; }
    public int ServerId { get; init; }
    public int TournamentId { get; init; }
    public int ScheduleId { get; init; }
    public string Metadata { get; init; } = "";
    public List<TournamentScoreUpdateWithInfo> ScoreUpdates { get; init; } = [];
    public string CreatedAt { get; init; } = "";
}

public sealed record TournamentScoreUpdateWithInfo
{
    public int Score { get; init; }
    public string SocialId { get; init; } = "";
    public TournamentPlayerInfo? PlayerInfo { get; init; }
}

public sealed record TournamentPlayerInfo
{
    public string PlayerName { get; init; } = "";
    public string ProfilePicture { get; init; } = "";
    public int Status { get; init; }
    public int Badge { get; init; }
    public string Country { get; init; } = "";
    public int Level { get; init; }
}
