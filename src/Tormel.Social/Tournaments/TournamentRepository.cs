using Tormel.Engine;
using Tormel.Social.Profiles;

namespace Tormel.Social.Tournaments;

/// <summary>
/// Tournaments as the server has them, or as it last had them while it can't be reached. A score that doesn't get
/// through waits in a queue, and all scores of a tournament arrive in the order in which they were made.
/// </summary>
sealed class TournamentRepository : Singleton<TournamentRepository>
{
    const string HasEnded = "Tournament has ended";

    /// <summary>Codes by which the server says that a tournament takes no more scores.</summary>
    const int FirstEndedCode = 4002;
    const int LastEndedCode = 4005;

    /// <summary>A longer board would make every save of the game slow.</summary>
    const int MostRowsKept = 1000;

    readonly Dictionary<(int, int), Task> lastDeliveries = [];

    /// <summary>Requests of scores that stand in a queue but go out by themselves.</summary>
    readonly HashSet<long> ownWay = [];

    /// <param name="Error">Why the score doesn't count; nothing when it does.</param>
    /// <param name="IsQueued">It waits for a connection.</param>
    public readonly record struct ScoreResult(int Score, bool IsQueued, string? Error = null);

    /// <summary>A request like most of them; other errors than a refusal come with their own words.</summary>
    public static Task<GenericResponse<T>> Post<T>(string path, BaseData body) =>
        SocialRequests.Instance.Post<T>(
            path,
            body,
            SocialRequests.Timeout("tournament_base_timeout", 30)
        );

    public async Task<TournamentsResponse> GetTournaments()
    {
        var answer = await Post<TournamentsResponse>(
            SocialPaths.TournamentsAll,
            new GeneralTournamentRequest()
        );
        if (answer is not { Error: null, Data: { } known })
            return new()
            {
                ServerTime = new DateTimeOffset(Host.Current.Clock.UtcNow).ToUnixTimeSeconds(),
                Tournaments = TournamentDataStore.GetTournaments()?.Tournaments ?? [],
            };
        TournamentDataStore.SetTournaments(known);
        return known;
    }

    public async Task<List<TournamentAndScheduleId>> GetMyTournaments()
    {
        var answer = await Post<MyTournamentsResponse>(
            SocialPaths.TournamentsMine,
            new GeneralTournamentRequest()
        );
        if (answer is not { Error: null, Data: { } known })
            return TournamentDataStore.GetMyTournamentsResponse()?.MyTournamentIds ?? [];
        TournamentDataStore.SetMyTournamentsResponse(known);
        return known.MyTournamentIds;
    }

    public async Task<List<TournamentData>> GetMyTournamentResults()
    {
        var answer = await Post<MyTournamentResultsResponse>(
            SocialPaths.TournamentsResult,
            new GeneralTournamentRequest()
        );
        if (answer is not { Error: null, Data: { } known })
            return TournamentDataStore.GetMyTournamentResults()?.MyTournamentResults ?? [];
        TournamentDataStore.SetMyTournamentResults(known);
        return known.MyTournamentResults;
    }

    /// <summary>The second value says that the server has just told them.</summary>
    public async Task<(List<BoardPlayer> Players, bool IsFresh)> GetBoard(TournamentData tournament)
    {
        var answer = await Post<TournamentBoardResponse>(
            SocialPaths.TournamentBoard,
            new TournamentRequest(tournament)
        );
        if (answer is not { Error: null, Data: { } known })
            return (StoredBoard(tournament), false);
        if (known.BoardPlayers.Count <= MostRowsKept)
            TournamentDataStore.SetTournamentBoardResponse(
                tournament.TournamentId,
                tournament.ScheduleId,
                known
            );
        return (known.BoardPlayers, true);
    }

    /// <summary>Shows a score on the board that is kept, until the server tells a newer one.</summary>
    public static void AddToStoredBoard(TournamentData tournament, string socialId, int score)
    {
        var board = StoredBoard(tournament);
        if (!board.Exists(row => row.SocialId == socialId))
            return;
        var raised = board.ConvertAll(row =>
            row.SocialId == socialId ? row with { Score = row.Score + score } : row
        );
        TournamentDataStore.SetTournamentBoardResponse(
            tournament.TournamentId,
            tournament.ScheduleId,
            new() { BoardPlayers = raised }
        );
    }

    /// <summary>
    /// Only a tournament that has ended refuses a score; every other trouble leaves it in the queue. It stands there from the
    /// beginning, so that it isn't lost when the game is closed before the server has answered.
    /// </summary>
    public Task<ScoreResult> AddScore(TournamentData tournament, int score)
    {
        var request = new TournamentAddScoreRequest(tournament, score);
        TournamentDataStore.SaveOfflineScore(
            tournament.TournamentId,
            tournament.ScheduleId,
            score,
            request.RequestId
        );
        ownWay.Add(request.RequestId);
        return InTurn(tournament, () => Send(tournament, request));
    }

    /// <summary>Sends the scores that wait.</summary>
    public Task SyncOfflineScores(TournamentData tournament) => InTurn(tournament, async () =>
        {
            await SendQueue(tournament);
            return true;
        });

    /// <summary>One delivery a tournament at a time: otherwise a score could overtake another, or go out twice.</summary>
    async Task<T> InTurn<T>(TournamentData tournament, Func<Task<T>> deliver)
    {
        var queue = (tournament.TournamentId, tournament.ScheduleId);
        var before = lastDeliveries.GetValueOrDefault(queue, Task.CompletedTask);
        var own = new TaskCompletionSource();
        lastDeliveries[queue] = own.Task;
        await before;
        try
        {
            return await deliver();
        }
        finally
        {
            if (lastDeliveries[queue] == own.Task)
                lastDeliveries.Remove(queue);
            own.SetResult();
        }
    }

    async Task<ScoreResult> Send(TournamentData tournament, TournamentAddScoreRequest request)
    {
        try
        {
            await SendQueue(tournament);
            if (Queue(tournament) is [var first, ..] && !IsOwn(first))
                return Wait(mayHaveArrived: false);
            var answer = await SocialRequests.Instance.Post<TournamentAddScoreResponse>(
                SocialPaths.TournamentScore,
                request,
                SocialRequests.Timeout("tournament_add_score_timeout", 5)
            );
            var counted = answer.IsSuccess ? answer.Data : null;
            if (counted == null && !SaysEnded(answer))
                return Wait(MayHaveArrived(answer));
            Replace(tournament, Queue(tournament).Where(score => !IsOwn(score)));
            return counted == null
                ? new(0, IsQueued: false, HasEnded)
                : new(counted.AddedScore, IsQueued: false);
        }
        finally
        {
            ownWay.Remove(request.RequestId);
        }

        bool IsOwn(TournamentDataStore.OfflineScore score) => score.RequestId == request.RequestId;

        // It goes out with the others if the server can't have seen it.
        ScoreResult Wait(bool mayHaveArrived)
        {
            if (!mayHaveArrived)
                Replace(
                    tournament,
                    Queue(tournament)
                        .Select(score => IsOwn(score) ? score with { RequestId = 0 } : score)
                );
            return new(request.Score, IsQueued: true);
        }
    }

    /// <summary>
    /// Stops at the first delivery that fails, and before a score that has its own; what is left waits for the next time.
    /// </summary>
    async Task SendQueue(TournamentData tournament)
    {
        while (Queue(tournament) is { Count: > 0 } queue && !ownWay.Contains(queue[0].RequestId))
        {
            // Scores whose request got no answer go out alone under its number: the server may have counted them.
            var old = queue[0].RequestId;
            var scores = queue.TakeWhile(score => score.RequestId == old).ToArray();
            var id = old != 0 ? old : SocialBaseData.NextRequestId();
            var request = new TournamentAddScoresRequest(
                tournament,
                scores.Select(static score => new PlayerScore(
                    score.Score,
                    score.Timestamp,
                    Online: false
                ))
            )
            {
                RequestId = id,
            };
            Mark(scores.Length, id);
            var answer = await SocialRequests.Instance.Post<TournamentAddScoreResponse>(
                SocialPaths.TournamentScores,
                request,
                SocialRequests.Timeout("tournament_add_scores_timeout", 5)
            );
            // An empty answer may come from something on the way that has never seen a score.
            if (answer is { IsSuccess: true, Data: not null })
                Replace(tournament, Queue(tournament).Skip(scores.Length));
            else if (SaysEnded(answer))
                Replace(
                    tournament,
                    Queue(tournament).Where(score => ownWay.Contains(score.RequestId))
                );
            else
            {
                if (!MayHaveArrived(answer))
                    Mark(scores.Length, old);
                Log.Error(
                    $"Failed to sync scores for Tournament {tournament.TournamentId}: {answer.Error}"
                );
                return;
            }
        }

        // Scores that are queued meanwhile stand behind them.
        void Mark(int count, long id) =>
            Replace(
                tournament,
                Queue(tournament)
                    .Select((score, place) => place < count ? score with { RequestId = id } : score)
            );
    }

    static void Replace(
        TournamentData tournament,
        IEnumerable<TournamentDataStore.OfflineScore> scores
    ) =>
        TournamentDataStore.SetOfflineScores(
            tournament.TournamentId,
            tournament.ScheduleId,
            [.. scores]
        );

    static IReadOnlyList<TournamentDataStore.OfflineScore> Queue(TournamentData tournament) =>
        TournamentDataStore.GetOfflineScores(tournament.TournamentId, tournament.ScheduleId);

    static List<BoardPlayer> StoredBoard(TournamentData tournament) =>
        TournamentDataStore
            .GetTournamentBoardResponse(tournament.TournamentId, tournament.ScheduleId)
            ?.BoardPlayers
        ?? [];

    static bool SaysEnded<T>(GenericResponse<T> answer) =>
        answer.ResponseCode is >= FirstEndedCode and <= LastEndedCode
        || answer.Refusal?.ErrorCode is >= FirstEndedCode and <= LastEndedCode;

    /// <summary>Nobody knows whether the server has counted it.</summary>
    static bool MayHaveArrived<T>(GenericResponse<T> answer) =>
        !answer.NeverLeft && (answer.Refusal == null || answer.ResponseCode >= 500);
}
