/*
 * Checks that tournament scores reach the server once each and in order, whatever happens to the
 * connection, and that lists, results and claims follow the server's answers. The nested Server
 * supplies the backend's replies and keeps what it has counted, while Fault lets a test spoil a
 * reply before or after the work is done. Enter logs a player in and loads the tournaments; scores
 * then go out at once or wait in the offline queue, which NextRefresh gives a chance to be
 * delivered. The store and the server belong to the test and not to the game, so both outlive a
 * game that is closed and entered again.
 */
using System.Text.Json;
using Tormel.Engine.Storage;
using Tormel.Social.Tournaments;
using Xunit;
using Reply = Tormel.Tests.Social.SocialBackend.Reply;

namespace Tormel.Tests.Social;

public sealed class TournamentTests : IDisposable
{
    /// <summary>
    /// The store key of the offline queue for tournament 12 in schedule 3, the pair that Waiting
    /// and OwnRow look up too.
    /// </summary>
    const string Queue = "OfflineScores_Tournament_12_3";

    readonly SocialBackend backend = new();
    readonly MemoryStore store = new();
    readonly Server server = new();
    SocialGame? game;

    public TournamentTests() => backend.Answer = server.Answer;

    public void Dispose()
    {
        // The game goes first, so that it is no longer running when its server is taken away.
        game?.Dispose();
        backend.Dispose();
    }

    /// <summary>Counts scores as a careful server does: a request that comes again under its number counts once.</summary>
    sealed class Server
    {
        /// <summary>
        /// Numbers of the requests already counted. It also serves as the lock that lets one
        /// request at a time touch the scores, the lines and the fault.
        /// </summary>
        readonly HashSet<long> known = [];

        public List<int> Scores { get; } = [];
        public List<string> Lines { get; } = [];
        public string State { get; set; } = "1";
        public int Schedule { get; set; } = 3;

        /// <summary>What a request meets instead, before or after the server has done its work.</summary>
        public Func<bool, Reply?> Fault { get; set; } = static _ => null;

        /// <summary>
        /// Fault is asked twice. A reply it gives for false comes back before Work runs, so nothing
        /// is counted; one it gives for true replaces the real reply after Work has counted, so the
        /// game can't tell that its score arrived.
        /// </summary>
        public Reply Answer(SocialBackend.Request request)
        {
            lock (known)
            {
                // Only the last part of the request line names the work, so "score" and "scores"
                // are told apart here.
                var what = request.Line.Split('/')[^1];
                Lines.Add(what);
                if (Fault(false) is { } unheard)
                    return unheard;
                var reply = Work(what, request.Json);
                return Fault(true) ?? reply;
            }
        }

        /// <summary>
        /// Tournament 12 ends at 1020 while the server's clock says 1000, which leaves 20 seconds.
        /// The joined list stays at schedule 3 even when Schedule changes, and the results hold
        /// tournament 9 twice, under schedules 2 and 5.
        /// </summary>
        Reply Work(string what, JsonElement data) =>
            what switch
            {
                "player" => new("""{"social_id":"me"}"""),
                "all" => new(
                    $$"""{"server_time":1000,"tournaments":[{"id":12,"schedule_id":{{Schedule}},"start_date":900,"end_date":1020,"state":{{State}}}]}"""
                ),
                "mine" => new("""{"tournaments":[{"id":12,"schedule_id":3}]}"""),
                "result" => new(
                    """{"tournaments":[{"id":9,"schedule_id":2,"state":2},{"id":9,"schedule_id":5,"state":2}]}"""
                ),
                "get_board" => new(
                    $$"""{"board_players":[{"social_id":"me","score":{{Scores.Sum()}}}]}"""
                ),
                "score" => Count(data, [data.GetProperty("score").GetInt32()]),
                "scores" => Count(
                    data,
                    [
                        .. data.GetProperty("player_scores")
                            .EnumerateArray()
                            .Select(score => score.GetProperty("score").GetInt32()),
                    ]
                ),
                _ => new("{}"),
            };

        /// <summary>
        /// A repeated request leaves Scores alone but gets the same answer as the first time, so
        /// the sender can finish with it.
        /// </summary>
        Reply Count(JsonElement data, int[] scores)
        {
            if (known.Add(data.GetProperty("request_id").GetInt64()))
                Scores.AddRange(scores);
            return new($$"""{"added_score":{{scores.Sum()}}}""");
        }
    }

    /// <summary>
    /// A second call in the same test builds a new game on the same store, as if the player had
    /// started it again.
    /// </summary>
    Tournament Enter()
    {
        game = new SocialGame(backend, store).LogIn();
        var isReady = false;
        TournamentManager.Init(() => isReady = true);
        game.Until(() => isReady);
        return TournamentManager.GetTournamentById(12)!;
    }

    /// <summary>
    /// Returns "ok" or the text of the error, after stepping the game until one of the two
    /// callbacks has come.
    /// </summary>
    string Add(Tournament tournament, int score)
    {
        string? answer = null;
        tournament.AddScore(score, () => answer = "ok", error => answer = error);
        game!.Until(() => answer != null);
        return answer!;
    }

    int[] Waiting => [.. TournamentDataStore.GetOfflineScores(12, 3).Select(score => score.Score)];

    int OwnRow => TournamentDataStore.GetTournamentBoardResponse(12, 3)!.BoardPlayers[0].Score;

    /// <summary>
    /// The lists are counted before the game runs, so one that arrives during the 31 seconds counts
    /// as well as one that comes just after them.
    /// </summary>
    void NextRefresh()
    {
        var lists = server.Lines.Count(line => line == "all");
        game!.Host.Run(31);
        game.Until(() => server.Lines.Count(line => line == "all") > lists);
    }

    [Fact]
    public void Scores_made_offline_go_out_together_when_the_server_is_back()
    {
        var tournament = Enter();
        Assert.Equal("ok", Add(tournament, 10));
        game!.Until(() => OwnRow == 10);

        backend.Stop();
        Assert.Equal("ok", Add(tournament, 40));
        Assert.Equal("ok", Add(tournament, 25));
        Assert.Equal([40, 25], Waiting);
        // The player's own row counts the waiting scores already: 10 + 40 + 25 = 75, though the
        // server has heard only of the 10.
        Assert.Equal(75, OwnRow);
        Assert.Contains("\"Score\":40", store.GetString(Queue), StringComparison.Ordinal);

        backend.Start();
        NextRefresh();
        game.Until(() => Waiting.Length == 0);
        Assert.Equal([10, 40, 25], server.Scores);
        // One "scores" request carried both waiting scores; the first 10 went out by itself as
        // "score".
        Assert.Single(server.Lines, "scores");
    }

    [Fact]
    public void A_score_queued_during_a_delivery_survives_it()
    {
        Enter();
        TournamentDataStore.SaveOfflineScore(12, 3, 1);
        // Holds the answer to the delivery back, so that the second score is certain to be queued
        // while the first is on its way.
        var holds = new TaskCompletionSource();
        backend.Answer = request =>
        {
            if (request.Line.EndsWith("/scores", StringComparison.Ordinal))
                holds.Task.Wait();
            return server.Answer(request);
        };
        game!.Host.Run(31);
        game.Until(() =>
            backend.Requests.Any(r => r.Line.EndsWith("/scores", StringComparison.Ordinal))
        );
        // Were the whole queue emptied when the delivery is answered, this score would be lost and
        // the server would end with [1] instead of [1, 2].
        TournamentDataStore.SaveOfflineScore(12, 3, 2);
        holds.SetResult();
        game.Until(() => Waiting.Length == 0);
        Assert.Equal([1, 2], server.Scores);
    }

    /// <summary>The list of tournaments comes from something that knows of none.</summary>
    [Fact]
    public void An_odd_answer_deletes_no_score_that_waits()
    {
        var tournament = Enter();
        TournamentDataStore.SaveOfflineScore(12, 3, 5);
        server.Fault = static _ => new("""{"status":"maintenance"}""");
        NextRefresh();
        // Gives the game time to act on the odd answer, since NextRefresh returns as soon as the
        // server has the request.
        game!.Host.Run(1);
        Assert.Equal([5], Waiting);
        Assert.Same(tournament, TournamentManager.GetTournamentById(12));
    }

    /// <summary>The server hangs, and the player has no patience.</summary>
    [Fact]
    public void Scores_that_got_no_answer_before_the_game_was_closed_count_later_and_once()
    {
        var tournament = Enter();
        server.Fault = static isDone =>
            isDone ? new("{}") { Wait = TimeSpan.FromSeconds(30) } : null;
        tournament.AddScore(10, null, null);
        tournament.AddScore(20, null, null);
        // The first score is counted by now but its reply is held back, so the game closes without
        // knowing about it.
        game!.Until(() => server.Scores.Count == 1);
        game.Dispose();

        server.Fault = static _ => null;
        Enter();
        NextRefresh();
        game.Until(() => Waiting.Length == 0);
        // The 10 is sent again under its old number and not counted twice; the 20 is counted for
        // the first time.
        Assert.Equal([10, 20], server.Scores);
    }

    [Fact]
    public void A_page_of_something_else_counts_neither_as_a_prize_nor_as_a_match()
    {
        var tournament = Enter();
        // The fault answers before any work is done, and the text isn't even JSON, so both calls
        // have to end in their error callbacks.
        server.Fault = static _ => new("<html>Welcome to our hotel</html>");
        var answers = new List<string>();
        TournamentManager
            .GetTournamentResultById(9)!
            .Claim(() => answers.Add("claimed"), _ => answers.Add("no"));
        tournament.AddMatch([], () => answers.Add("counted"), _ => answers.Add("no"));
        game!.Until(() => answers.Count == 2);
        Assert.Equal(["no", "no"], answers);
    }

    [Fact]
    public void An_ended_tournament_takes_no_scores()
    {
        var tournament = Enter();
        TournamentDataStore.SaveOfflineScore(12, 3, 5);
        server.Fault = static _ => new("""{"error_code":4004,"msg":"over"}""", 400);
        Assert.Equal("Tournament has ended", Add(tournament, 1));
        // The server's refusal clears the 5 that was waiting as well as turning down the new
        // score.
        Assert.Empty(Waiting);

        // It is over here too once the server says so; what waits is refused only there.
        server.Fault = static _ => null;
        server.State = "2";
        NextRefresh();
        game!.Until(() => !tournament.IsRunning);
        TournamentDataStore.SaveOfflineScore(12, 3, 6);
        Assert.Equal("Cannot add score to this tournament.", Add(tournament, 1));
        // This time the refusal comes from the game itself, with another text, and the queue keeps
        // its 6.
        Assert.Equal([6], Waiting);
    }

    [Fact]
    public void Tournaments_keep_up_with_the_server()
    {
        var tournament = Enter();
        var updates = 0;
        TournamentManager.OnTournamentsUpdated += () => updates++;
        Assert.True(tournament.HasJoined);
        Assert.Equal(20, tournament.GetRemainingSeconds());
        // Of the two results for tournament 9, under schedules 2 and 5, the later schedule is the
        // one returned.
        Assert.Equal(5, TournamentManager.GetTournamentResultById(9)!.TournamentData.ScheduleId);

        // One that is about to end is looked at every five seconds.
        server.Schedule = 4;
        game!.Host.Run(6);
        game.Until(() => updates > 0);
        Assert.Same(tournament, TournamentManager.GetTournamentById(12));
        // The same object now carries the new schedule, and the player hasn't joined it because
        // the server's list of joined ones still says 3.
        Assert.Equal((4, false), (tournament.TournamentData.ScheduleId, tournament.HasJoined));

        var before = updates;
        string? claimed = null;
        TournamentManager
            .GetTournamentResultById(9)!
            .Claim(() => claimed = "yes", error => claimed = error);
        game.Until(() => claimed == "yes" && updates > before);
    }

    /// <summary>Connections break before the server has heard a score, and after it has counted it.</summary>
    [Fact]
    public void A_thousand_scores_arrive_once_each_and_in_order_over_a_bad_connection()
    {
        var random = new Random(24);
        var tournament = Enter();
        // Drawn twice for a request that gets through the first time, before and after the work.
        // Each draw hangs up one time in eight and cuts the reply one time in eight; the cut comes
        // at 9 at the latest, well short of the reply's 17 characters, so it is never whole.
        server.Fault = _ =>
            random.Next(8) switch
            {
                0 => Reply.HangUp,
                1 => new("""{"added_score":1}""", CutAfter: random.Next(1, 10)),
                _ => null,
            };
        var answers = 0;
        for (var score = 1; score <= 1000; score++)
        {
            // The server is away for ten scores in every hundred, such as 100 to 109, so these
            // have to wait in the queue.
            if (score % 100 == 0)
                backend.Stop();
            if (score % 100 == 10)
                backend.Start();
            tournament.AddScore(score, () => answers++, error => Assert.Fail(error));
            if (random.Next(4) == 0)
            {
                var wanted = answers + 1;
                game!.Until(() => answers >= wanted);
            }
        }
        // The last score, 1000, has just stopped the server again, and without this the queue
        // could never empty.
        backend.Start();
        game!.Until(() => answers == 1000, seconds: 60);
        server.Fault = static _ => null;
        // A score is answered "ok" when it is merely queued, so a thousand answers don't yet mean
        // that the server has them all.
        NextRefresh();
        game.Until(() => Waiting.Length == 0, seconds: 60);
        Assert.Equal(Enumerable.Range(1, 1000), server.Scores);
        Assert.Empty(game.Errors);
    }
}
