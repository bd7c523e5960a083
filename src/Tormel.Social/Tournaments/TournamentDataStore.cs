/*
 * Keeps the last answers about tournaments, and the queues of unsent scores, in the game's store
 * under string keys. An answer is saved whole and overwritten by the next one; boards and score
 * queues have a key for each pair of tournament and schedule. A list of queue keys is kept beside
 * the queues, because that is how they are found again without knowing the ids. QueueKey adds to
 * this list and Delete takes from it, so changes to a queue have to go through these two.
 */
using System.Globalization;
using Tormel.Engine;
using Tormel.Engine.Storage;

namespace Tormel.Social.Tournaments;

/// <summary>
/// What the game last heard of tournaments, for times without a connection, and the scores that still have to reach the
/// server.
/// </summary>
public static class TournamentDataStore
{
    const string Tournaments = "TournamentResponseStoreKey";
    const string Mine = "MyTournamentsResponseKey";
    const string Results = "MyTournamentResultsResponseKey";
    /// <summary>
    /// Tournament 12 under schedule 3 queues at OfflineScores_Tournament_12_3. Finding and cleaning
    /// up queues both depend on this form.
    /// </summary>
    const string QueuePrefix = "OfflineScores_Tournament_";
    const string QueueIndex = "OfflineScores_KeyIndex";

    /// <param name="Timestamp">When it was made, in seconds since 1970.</param>
    /// <param name="RequestId">
    /// The request that took it along and never got an answer; 0 = none. It may have arrived, so the score goes out
    /// under this number again.
    /// </param>
    public sealed record OfflineScore(int Score, long Timestamp, long RequestId = 0);

    public static void SetTournaments(TournamentsResponse response) =>
        SocialDataStore.Save(Tournaments, response);

    public static TournamentsResponse? GetTournaments() =>
        SocialDataStore.Load<TournamentsResponse>(Tournaments);

    public static void SetMyTournamentsResponse(MyTournamentsResponse response) =>
        SocialDataStore.Save(Mine, response);

    public static MyTournamentsResponse? GetMyTournamentsResponse() =>
        SocialDataStore.Load<MyTournamentsResponse>(Mine);

    public static void SetMyTournamentResults(MyTournamentResultsResponse response) =>
        SocialDataStore.Save(Results, response);

    public static MyTournamentResultsResponse? GetMyTournamentResults() =>
        SocialDataStore.Load<MyTournamentResultsResponse>(Results);

    public static void SetTournamentBoardResponse(
        int tournamentId,
        int scheduleId,
        TournamentBoardResponse response
    ) => SocialDataStore.Save(BoardKey(tournamentId, scheduleId), response);

    public static TournamentBoardResponse? GetTournamentBoardResponse(
        int tournamentId,
        int scheduleId
    ) => SocialDataStore.Load<TournamentBoardResponse>(BoardKey(tournamentId, scheduleId));

    /// <summary>Puts a score at the end of its tournament's queue.</summary>
    public static void SaveOfflineScore(
        int tournamentId,
        int scheduleId,
        int score,
        long requestId = 0
    )
    {
        var now = new DateTimeOffset(Host.Current.Clock.UtcNow).ToUnixTimeSeconds();
        // Reads the whole queue and writes it back with the new score last, which keeps the order
        // in which scores were made.
        SetOfflineScores(
            tournamentId,
            scheduleId,
            [.. GetOfflineScores(tournamentId, scheduleId), new(score, now, requestId)]
        );
    }

    /// <summary>
    /// Gives an empty list when no queue can be read. Asking lists the key even then, so
    /// GetAllOfflineScoreTournaments can name a tournament whose queue is empty.
    /// </summary>
    public static IReadOnlyList<OfflineScore> GetOfflineScores(int tournamentId, int scheduleId) =>
        SafeJson.Read<List<OfflineScore>>(QueueKey(tournamentId, scheduleId), out var scores)
            ? scores
            : [];

    public static void SetOfflineScores(
        int tournamentId,
        int scheduleId,
        IReadOnlyList<OfflineScore> scores
    )
    {
        // An empty queue is removed instead of written, so that its key leaves the index too.
        if (scores.Count == 0)
            DeleteOfflineScores(tournamentId, scheduleId);
        else
            SafeJson.Write(QueueKey(tournamentId, scheduleId), scores);
    }

    public static void DeleteOfflineScores(int tournamentId, int scheduleId) =>
        Delete(QueueKey(tournamentId, scheduleId));

    /// <summary>The tournaments with a queue, whose schedule comes second.</summary>
    public static IReadOnlyList<(int TournamentId, int ScheduleId)> GetAllOfflineScoreTournaments()
    {
        var found = new List<(int, int)>();
        // Delete changes the index during this loop, so the getter has to give a list of its own.
        // A key that can't be parsed is dropped here, or it would turn up again at each call.
        foreach (var key in Index)
        {
            if (ParseTournamentKey(key) is { } tournament)
                found.Add(tournament);
            else
                Delete(key);
        }
        return found;
    }

    public static void CleanupAllOfflineScores()
    {
        // Entries without the queue prefix stay in the index and in the store.
        foreach (var key in Index)
            if (key.StartsWith(QueuePrefix, StringComparison.Ordinal))
                Delete(key);
        Log.Info("Cleaned up all offline tournament scores");
    }

    static string BoardKey(int tournamentId, int scheduleId) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"TournamentBoardResponseKey-{tournamentId}-{scheduleId}"
        );

    /// <summary>Whoever asks for a queue has it listed.</summary>
    static string QueueKey(int tournamentId, int scheduleId)
    {
        var key = string.Create(
            CultureInfo.InvariantCulture,
            $"{QueuePrefix}{tournamentId}_{scheduleId}"
        );
        // The key is listed before its queue is written: a queue that isn't in the index would
        // never be found for sending.
        if (Index is var keys && !keys.Contains(key))
            Index = [.. keys, key];
        return key;
    }

    static List<string> Index
    {
        get => SafeJson.Read<List<string>>(QueueIndex, out var keys) ? keys : [];
        set => SafeJson.Write(QueueIndex, value);
    }

    static void Delete(string key)
    {
        // The queue goes before its index entry. If the game stops in between, the key is still
        // listed and can be deleted again.
        Host.Current.Store.Delete(key);
        if (Index is var keys && keys.Remove(key))
            Index = keys;
    }

    /// <summary>
    /// Takes off the prefix and expects two numbers: OfflineScores_Tournament_12_3 leaves 12_3 and
    /// gives (12, 3). Any other count of pieces gives null without a log entry.
    /// </summary>
    static (int, int)? ParseTournamentKey(string key)
    {
        if (key.Replace(QueuePrefix, "").Split('_') is not [var tournament, var schedule])
            return null;
        if (
            int.TryParse(tournament, CultureInfo.InvariantCulture, out var tournamentId)
            && int.TryParse(schedule, CultureInfo.InvariantCulture, out var scheduleId)
        )
            return (tournamentId, scheduleId);
        Log.Error($"Failed to parse tournament key: {key}");
        return null;
    }
}
