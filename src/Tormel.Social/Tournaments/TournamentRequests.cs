namespace Tormel.Social.Tournaments;

/// <summary>A question about no tournament in particular.</summary>
public sealed class GeneralTournamentRequest : BaseData;

public class TournamentRequest(TournamentData tournament) : SocialBaseData
{
    public int TournamentId { get; } = tournament.TournamentId;
    public int ScheduleId { get; } = tournament.ScheduleId;
}

/// <param name="segmentId">Players of one segment meet each other.</param>
public sealed class TournamentJoinRequest(TournamentData tournament, int segmentId)
    : TournamentRequest(tournament)
{
    public int SegmentId { get; } = segmentId;
}

public sealed class TournamentAddScoreRequest(TournamentData tournament, int score)
    : TournamentRequest(tournament)
{
    public int Score { get; } = score;
    public bool Online { get; } = true;
}

public sealed class TournamentAddScoresRequest(
    TournamentData tournament,
    IEnumerable<PlayerScore> scores
) : TournamentRequest(tournament)
{
    public List<PlayerScore> PlayerScores { get; } = [.. scores];
}

/// <param name="Date">When it was made, in seconds since 1970.</param>
/// <param name="Online">False for a score that had to wait for a connection.</param>
public sealed record PlayerScore(int Score, long Date, bool Online);

public sealed class TournamentAddMatchRequest(
    TournamentData tournament,
    IEnumerable<ScoreUpdate> updates
) : TournamentRequest(tournament)
{
    public List<ScoreUpdate> ScoreUpdates { get; } = [.. updates];
}

public sealed record ScoreUpdate(string SocialId, int Score);
