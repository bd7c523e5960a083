/*
 * Checks the client's profiles, teams, inbox, honours and leaderboards against a SocialBackend,
 * down to the requests that reach it. A test sets the backend's Answer, creates a SocialGame,
 * makes its calls and waits with Until or Get before it compares results. LogIn fetches the
 * player, so Answer must hold a profile by then and is replaced afterwards for the call under
 * test. Asserts that follow a call without such a wait are deliberate: they show that the result
 * was there at once.
 */
using System.Security.Cryptography;
using System.Text;
using Tormel.Engine.Storage;
using Tormel.Social;
using Tormel.Social.Chat;
using Tormel.Social.Honors;
using Tormel.Social.Inbox;
using Tormel.Social.Leaderboards;
using Tormel.Social.Profiles;
using Tormel.Social.Teams;
using Xunit;
using Client = Tormel.Social.Social;

namespace Tormel.Tests.Social;

public sealed class SocialClientTests
{
    /// <summary>
    /// Serves as the player's own profile and as that of others, since the backend answers without
    /// looking at the id.
    /// </summary>
    const string Me = """{"player_name":"Ann","social_id":"me","badge":2,"team":{"team_id":"7"}}""";

    [Fact]
    public void Without_a_server_every_call_refuses_at_once()
    {
        // With null there is no backend to connect to. The game is never moved on below, so each
        // refusal has to come within the call itself.
        using var game = new SocialGame(null);
        var answers = new List<string>();
        Client.Instance.OnInitializeFailedCallback = answers.Add;
        Client.Instance.Init(new(KestruneEnvironment.Production));
        Client.Instance.GetPlayer("you", null, answers.Add, answers.Add);
        Client.Instance.UpdatePlayer(new(), null, answers.Add, answers.Add);
        HonorWall.Instance.GetHonors(null, answers.Add);
        new Leaderboard(1).Init(null, answers.Add);
        // Five calls, five texts. GetPlayer and UpdatePlayer get the same list for both of their
        // error callbacks, so calling both would make the count too high.
        Assert.Equal(Enumerable.Repeat("There is no social server.", 5), answers);

        Task[] asked =
        [
            InboxManager.GetInbox(),
            TeamManager.SuggestedTeams(),
            TeamManager.IsUserOnline(),
            TeamChatManager.GetCurrentTeamChatAsync(),
        ];
        // The tasks are finished before anyone waits for them, and none has failed: a missing
        // server is no exception for these callers.
        Assert.All(asked, static answer => Assert.True(answer.IsCompletedSuccessfully));
    }

    [Fact]
    public void The_player_is_fetched_with_a_signed_request()
    {
        using var backend = new SocialBackend { Answer = static _ => new(Me) };
        using var game = new SocialGame(backend).LogIn();
        Assert.True(Client.Instance.IsInitialized);
        Assert.Equal("Ann", Client.Instance.GetPlayer().PlayerName);

        // Single also shows that logging in costs exactly one request.
        var request = Assert.Single(backend.Requests);
        Assert.Equal("/proxy/api/v1/player", request.Line);
        // The signature is the HMAC-SHA256 of the body as it arrived, keyed with the game's
        // secret, in lower-case hex. A body changed after signing would fail here.
        Assert.Equal(
            Convert.ToHexStringLower(
                HMACSHA256.HashData(
                    Encoding.UTF8.GetBytes(SocialGame.Secret),
                    Encoding.UTF8.GetBytes(request.Body)
                )
            ),
            request.Headers["Authorization"]
        );
        Assert.Equal("tormel", request.Headers["GameID"]);
        Assert.Equal("application/json", request.Headers["Content-Type"]);
        // A digest written out pins key order and hex form without repeating the computation
        // above.
        Assert.Equal(
            "9946dad4e00e913fc8be8e5d3f7e110a4a9e832f83fb09c345285d78638d8a0e",
            SocialRequests.Sign("abc", "secret")
        );

        Assert.Equal(
            "Multiple init requested",
            Assert.Throws<InvalidOperationException>(game.LogIn).Message
        );
    }

    [Fact]
    public void Offline_a_player_known_from_before_will_do_but_a_refusal_counts()
    {
        var store = new MemoryStore();
        using var backend = new SocialBackend { Answer = static _ => new(Me) };
        // An online login fills the store. The game is disposed at once, so the next one can know
        // the player only through that store.
        using (new SocialGame(backend, store).LogIn()) { }
        backend.Stop();
        // Logging in works from the stored profile, but IsInitialized stays false because the
        // server has not confirmed it.
        using (new SocialGame(backend, store).LogIn())
            Assert.False(Client.Instance.IsInitialized);
        // Without the filled store there is nothing to fall back on, so the same login throws.
        using (var stranger = new SocialGame(backend))
            Assert.Throws<InvalidOperationException>(stranger.LogIn);

        backend.Start();
        // Status 200 but no profile in it. The id "me" below can therefore come only from the
        // store.
        backend.Answer = static _ => new("""{"message":"maintenance"}""");
        using (new SocialGame(backend, store).LogIn())
            Assert.Equal("me", Client.Instance.GetPlayer().SocialId);

        // An answer with an error code is a refusal. It beats the stored profile, and its msg
        // becomes the exception's text.
        backend.Answer = static _ => new("""{"error_code":9,"msg":"closed"}""", 500);
        using var refused = new SocialGame(backend, store);
        Assert.Equal("closed", Assert.Throws<InvalidOperationException>(refused.LogIn).Message);
    }

    /// <summary>
    /// Me starts as Ann and asks to become Eve. A profile with a social_id in the answer replaces
    /// everything, hence Bob. Without one, or with an empty 200 or 201, the name that was sent
    /// stands, hence Eve. An error status is refused, and an empty 204 counts as failed with an
    /// empty text; both leave Ann.
    /// </summary>
    [Theory]
    [InlineData("""{"player_name":"Bob","social_id":"me"}""", 200, "ok", "Bob")]
    [InlineData("""{"player_name":"Bob"}""", 200, "ok", "Eve")]
    [InlineData("", 201, "ok", "Eve")]
    [InlineData("", 200, "ok", "Eve")]
    [InlineData("""{"error_code":7,"msg":"bad"}""", 400, "refused: bad", "Ann")]
    [InlineData("", 400, "refused: Error code is null", "Ann")]
    [InlineData("", 204, "failed: ", "Ann")]
    public void A_profile_changes_once_the_server_agrees(
        string body,
        int status,
        string answer,
        string name
    )
    {
        using var backend = new SocialBackend { Answer = static _ => new(Me) };
        using var game = new SocialGame(backend).LogIn();
        // Set after LogIn, which still needed the profile.
        backend.Answer = _ => new(body, status);
        string? told = null;
        Client.Instance.UpdatePlayer(
            new Player { PlayerName = "Eve" },
            () => told = "ok",
            text => told = $"refused: {text}",
            text => told = $"failed: {text}"
        );
        game.Until(() => told != null);
        Assert.Equal((answer, name), (told, Client.Instance.GetPlayer().PlayerName));
        // The Player that was sent had no id, so adopting it must not wipe the known one.
        Assert.Equal("me", Client.Instance.GetPlayer().SocialId);
    }

    [Fact]
    public void Another_player_is_asked_for_once()
    {
        using var backend = new SocialBackend { Answer = static _ => new(Me) };
        using var game = new SocialGame(backend);
        var seen = new List<string>();
        void Look() => Client.Instance.GetPlayer("a/b", player => seen.Add(player!.PlayerName));
        Look();
        game.Until(() => seen.Count == 1);
        // No wait follows, so the second answer comes during the call, from memory.
        Look();
        Assert.Equal(["Ann", "Ann"], seen);
        // The slash in the id is escaped. Unescaped it would split the path and ask for something
        // else.
        Assert.Equal("/proxy/api/v1/player/a%2Fb/detail", Assert.Single(backend.Requests).Line);
    }

    [Fact]
    public void Teams_are_asked_for_changed_and_left()
    {
        const string team =
            """{"team_id":"7","name":"Owls","online_count":1,"team_members":[{"social_id":"me","role":3,"player_info":{"player_name":"Ann"}},{"social_id":"you","role":0},null]}""";
        using var backend = new SocialBackend { Answer = static _ => new(Me) };
        using var game = new SocialGame(backend).LogIn();
        var events = new List<string>();
        // The first handler throws on purpose. The second still has to run, and the exception ends
        // up in game.Errors instead of with the caller of CreateTeam.
        TeamManager.OnTeamCreated += () => throw new InvalidOperationException("no screen");
        TeamManager.OnTeamCreated += () => events.Add("created");
        TeamManager.OnTeamJoined += () => events.Add("joined");
        TeamManager.OnTeamLeft += () => events.Add("left");

        backend.Answer = static _ => new(team);
        var owls = game.Get(TeamManager.CreateTeam("Owls", 1, "", TeamType.OPEN, 5));
        Assert.Equal(["created", "joined"], events);
        Assert.Equal("no screen", Assert.Single(game.Errors).Message);
        Assert.True(owls.IsMember());
        // GetTeamMembers leaves out the null and "you", who has role 0 and no player_info. Members
        // still has "you" at index 1, which the kick below relies on.
        Assert.Equal(["me"], owls.GetTeamMembers().Select(member => member.Id));
        Assert.True(game.Get(owls.KickMemberAsync(owls.Members[1])));

        backend.Answer = static _ => new($"[{team}]");
        // An empty text asks for suggestions, a blank one for a real search, as the paths below
        // show.
        Assert.Single(game.Get(TeamManager.Search("")));
        Assert.Single(game.Get(TeamManager.Search(" ")));
        // Skip(1) passes over the request made by LogIn.
        Assert.Equal(
            ["create", "kick_member", "suggest", "search"],
            backend.Requests.Skip(1).Select(request => request.Line.Split('/')[^1])
        );

        // One refusal, three outcomes: leaving gives false, GetTeam gives a team with an empty id,
        // and CreateTeam throws, with the server's code and text in the inner exception.
        backend.Answer = static _ => new("""{"error_code":3,"msg":"no"}""", 403);
        Assert.False(game.Get(owls.LeaveAsync()));
        Assert.Equal("", game.Get(TeamManager.GetTeam("7")).Id);
        var error = Assert.Throws<TeamOperationException>(() =>
            game.Get(TeamManager.CreateTeam("Owls", 1, "", TeamType.OPEN, 5))
        );
        Assert.Equal(
            ("Failed to create team", "Error 3: no"),
            (error.Message, error.InnerException!.Message)
        );
        // Still just created and joined, so the refused calls raised no event.
        Assert.Equal(2, events.Count);
    }

    [Fact]
    public void The_inbox_is_read_and_marked()
    {
        using var backend = new SocialBackend
        {
            Answer = static _ => new("""{"items":[{"id":4,"metadata":"hi"},{"id":4}]}""", 201),
        };
        using var game = new SocialGame(backend);
        // Status 201 is as good as 200 here, and two items with the same id are both kept.
        Assert.Equal([4, 4], game.Get(InboxManager.GetInbox()).Select(item => item.Id));
        // Not JSON, so marking goes by the status and not by the body.
        backend.Answer = static _ => new("thank you");
        Assert.True(game.Get(InboxManager.MarkAsRead(4)));
        backend.Answer = static _ => new("""{"error_code":404,"msg":"not found"}""", 404);
        Assert.False(game.Get(InboxManager.MarkAsRead(4)));
        // InboxService throws on the refusal that InboxManager turned into false.
        var error = Assert.Throws<InboxOperationException>(() =>
            game.Get(InboxService.GetInboxAsync())
        );
        Assert.Equal("Error 404: not found", error.InnerException!.Message);
    }

    [Fact]
    public void Honours_are_listed_and_granted()
    {
        using var backend = new SocialBackend
        {
            Answer = static request =>
                request.Line.EndsWith("/grant", StringComparison.Ordinal)
                    ? new($"granted {request.Json.GetProperty("id")}", 201)
                    : new("""[{"id":7,"name":"First"}]"""),
        };
        using var game = new SocialGame(backend);
        var told = new List<string>();
        HonorWall.Instance.GetHonors(honors => told.Add(honors![0].Name), told.Add);
        game.Until(() => told.Count == 1);
        HonorWall.Instance.GrantHonor(7, () => told.Add("granted"), told.Add);
        game.Until(() => told.Count == 2);
        Assert.Equal(["First", "granted"], told);
    }

    [Fact]
    public void A_leaderboard_shows_the_players_newest_score_and_is_asked_for_now_and_then()
    {
        using var backend = new SocialBackend
        {
            Answer = static request =>
                request.Line.Split('/')[^1] switch
                {
                    "get_user" => new("""{"social_id":"me","score":90}"""),
                    "score" => new("""{"score":130}"""),
                    "get_board_ext" => new(
                        """{"global":{"next":5,"records":[{"social_id":"a","score":110},{"social_id":"me","score":90}]}}"""
                    ),
                    _ => new("""{"social_id":"me"}"""),
                },
        };
        using var game = new SocialGame(backend).LogIn();
        var board = new Leaderboard(3);
        var told = new List<string>();
        // Refused because Init has not yet fetched the player's row.
        board.SetScore(1, null, told.Add);
        board.Init(() => told.Add("ready"), told.Add);
        game.Until(() => told.Count == 2);
        // Refused as well, this time because of the kind of board, so 500 leaves no trace in the
        // scores below.
        board.SetScore(500, null, told.Add);
        // The row handed back has the sum of the fetched 90 and the added 30, 120, although the
        // server answers 130.
        board.AddScore(30, row => told.Add($"{row.Score}"), told.Add);
        game.Until(() => told.Count == 4);
        board.GetLeaderboard(
            list => told.AddRange(list.Global.Records.Select(row => $"{row.SocialId} {row.Score}")),
            told.Add
        );
        // No wait comes before this, so the board was answered from records fetched earlier. They
        // had "me" second with 90; the 130 from the score request replaces that and moves "me"
        // above "a" with 110.
        Assert.Equal(
            [
                "Board player not initialized!",
                "ready",
                "Can not set score to scheduled tournament!",
                "120",
                "me 130",
                "a 110",
            ],
            told
        );
        // Enough game time for the kept board to grow old, so the next call asks the server again
        // and makes two board requests in all.
        game.Host.Run(31);
        board.GetLeaderboard(_ => told.Add("again"), told.Add);
        game.Until(() => told.Count == 7);
        Assert.Equal(
            2,
            backend.Requests.Count(r => r.Line.EndsWith("ext", StringComparison.Ordinal))
        );
    }

    [Fact]
    public void Callers_share_a_request_and_only_its_cause_hears_that_it_failed()
    {
        using var game = new SocialGame(null);
        var requests = new List<(Action<string> Answer, Action<string> Fail)>();
        var told = new List<string>();
        // The fetch only stores its two callbacks, so the test decides when and how each request
        // ends. The game is here for its clock.
        var cache = new GenericCachingSystem<string>((a, f) => requests.Add((a, f)), 30);
        void Ask(string name) =>
            cache.GetData(
                value => told.Add($"{name} {value}"),
                error => told.Add($"{name} {error}")
            );
        // Both wait on request 0, and its failure reaches "a" alone. "c" then starts request 1,
        // whose value goes to all three, even to "a", which had already heard of the failure. "d"
        // finds the value kept and is answered at once.
        Ask("a");
        Ask("b");
        requests[0].Fail("failed");
        Ask("c");
        requests[1].Answer("x");
        Ask("d");
        Assert.Equal(["a failed", "a x", "b x", "c x", "d x"], told);
        // Just past the 30 given to the cache, so "e" causes the third request.
        game.Host.Run(30.1);
        Ask("e");
        Assert.Equal(3, requests.Count);
    }
}
