/*
 * Feeds the social client spoiled answers, spoiled chat frames, hanging requests and huge answers,
 * then checks that callers still get an answer, the chat stays open, steps stay short and nothing
 * private is readable on disk. Each test pairs a SocialBackend, whose Answer runs on server
 * threads, with a game that connects to it, and moves the game on through Until, Get or Measure
 * until a condition holds. Damage spoils the texts with a seeded Random, and the lower limits on
 * errors prove that enough of them were really spoiled.
 */
using System.Diagnostics;
using System.Text;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Social;
using Tormel.Social.Chat;
using Tormel.Social.Teams;
using Tormel.Social.Tournaments;
using Xunit;
using Client = Tormel.Social.Social;
using Reply = Tormel.Tests.Social.SocialBackend.Reply;

namespace Tormel.Tests.Social;

/// <summary>Servers and connections at their worst.</summary>
public sealed class DamageTests
{
    /// <summary>
    /// Damaged for team and player requests alike, so a player request gets a team's fields even
    /// when the text survives unharmed.
    /// </summary>
    const string Team =
        """{"team_id":"7","name":"Owls","badge":3,"team_members":[{"social_id":"me","role":3,"player_info":{"player_name":"Ann"}}]}""";
    /// <summary>
    /// Its channel, team_7, matches the team_id 7 that ChatPlayer gives the player.
    /// </summary>
    const string Frame =
        """{"id":"1","type":"message_created","channel":"team_7","payload":{"id":"5","sender":"you","payload_type":"text","payload":{"text_message":"hi"},"created_at":3}}""";

    /// <summary>A text with a few characters lost, doubled or changed.</summary>
    static string Damage(string text, Random random)
    {
        var damaged = new StringBuilder(text);
        // One to three rounds, as the upper bound of Next is exclusive. Each works on the result
        // of the last, so the length is read anew.
        for (var i = random.Next(1, 4); i > 0; i--)
        {
            var place = random.Next(damaged.Length);
            switch (random.Next(4))
            {
                case 0:
                    // At least one character stays. With an empty text the next round would get
                    // place 0 and fail on removing or changing a character there.
                    damaged.Length = Math.Max(1, place);
                    break;
                case 1:
                    damaged.Remove(place, 1).Append('x');
                    break;
                case 2:
                    damaged.Insert(place, "null");
                    break;
                default:
                    // Codes 32 to 999 go beyond ASCII, so one character may take two bytes in
                    // UTF-8, yet they stay below the surrogates.
                    damaged[place] = (char)random.Next(32, 1000);
                    break;
            }
        }
        return damaged.ToString();
    }

    [Fact]
    public void Ten_thousand_damaged_answers_each_end_with_one_answer_to_the_caller()
    {
        var random = new Random(5);
        using var backend = new SocialBackend();
        backend.Answer = _ =>
        {
            // Requests are served on several threads and Random is not thread-safe. The seed fixes
            // the sequence of numbers, not which request gets which of them.
            lock (random)
                return new(
                    Damage(Team, random),
                    random.Next(5) == 0 ? 400 : 200,
                    random.Next(5) == 0 ? 1 : null
                );
        };
        using var game = new SocialGame(backend);
        var answers = 0;
        var errors = 0;
        for (var asked = 0; asked < 10_000; )
        {
            // Fifty requests are under way together. Their ids differ, because a player already
            // known would be answered without a request.
            for (var i = 0; i < 50; i++, asked++)
                if (asked % 2 == 0)
                    Ask(asked);
                else
                    Client.Instance.GetPlayer($"{asked}", _ => answers++, Fail, Fail);
            // A lost answer keeps the sum below asked, and a doubled one carries it past.
            game.Until(() => answers + errors == asked);
        }
        // Status 400 and a cut after one byte, one in five each, spoil about 36 % of the answers
        // (1 - 0.8 × 0.8). The rest of the 6000 must come from damaged text.
        Assert.True(errors > 6000, $"{errors} errors");
        Assert.Empty(game.Errors);

        void Fail(string error) => errors++;

        // As async void, it returns to the loop at its first real wait. An exception other than
        // TeamOperationException is not counted but raised on the synchronization context of the
        // call.
        async void Ask(int id)
        {
            try
            {
                await TeamService.JoinTeamAsync($"{id}");
                answers++;
            }
            catch (TeamOperationException)
            {
                errors++;
            }
        }
    }

    [Fact]
    public void Five_thousand_damaged_frames_leave_the_chat_alive()
    {
        var random = new Random(6);
        using var backend = new SocialBackend { Answer = ChatPlayer };
        using var game = new SocialGame(backend).LogIn();
        var chat = game.Get(TeamChatManager.GetCurrentTeamChatAsync())!;
        game.Until(() => backend.Guests.Any(guest => guest.Types.Contains("connect")));
        var guest = backend.Guests.Single();
        var heard = 0;
        chat.OnNewMessage += _ => heard++;
        // Drops what logging in and connecting wrote, so that the count below covers the frames.
        game.Log.Clear();
        for (var i = 0; i < 5000; i++)
            guest.Send(Damage(Frame, random));
        // The quoted 5 occurs once, as the message's id. A connection keeps its frames in order,
        // so hearing this one means that the 5000 before it have come in.
        guest.Send(Frame.Replace("\"5\"", "\"last\"", StringComparison.Ordinal));
        var isOver = false;
        chat.OnNewMessage += message => isOver |= message.ID == "last";
        game.Until(() => isOver);
        Assert.True(game.Log.Count(line => line.Level == LogLevel.Error) > 3000);
        Assert.True(KestruneChat.Instance.IsOpen);
        Assert.Empty(game.Errors);
    }

    static Reply ChatPlayer(SocialBackend.Request request) =>
        new("""{"player_name":"Ann Secretname","social_id":"me","team":{"team_id":"7"}}""");

    [Fact]
    public void Neither_a_hanging_server_nor_a_very_long_answer_costs_a_frame()
    {
        var rows = string.Join(
            ',',
            Enumerable.Repeat("""{"social_id":"someone","player_name":"Some One"}""", 100_000)
        );
        // The board is answered at once, while other requests stay open for 30 seconds.
        using var backend = new SocialBackend
        {
            Answer = request =>
                request.Line.EndsWith("get_board", StringComparison.Ordinal)
                    ? new($$"""{"board_players":[{{rows}}]}""")
                    : new("{}") { Wait = TimeSpan.FromSeconds(30) },
        };
        using var played = new PlayedGame(
            PlayedGame.At(5),
            $$"""{"SocialServer_ProductionHost":"{{backend.Http}}","SocialServer_GameId":"g","SocialServer_Secret":"s"}"""
        );
        played.Player.WaitForLevel();
        // Awaits begun on this thread from here on resume through the game's main-thread context.
        SynchronizationContext.SetSynchronizationContext(played.Game.Host.MainThread);
        // The result is dropped, so slow steps right after loading do not count against the limits
        // below.
        Measure(played);

        Client.Instance.Init(new(Tormel.Social.KestruneEnvironment.Production));
        var tournament = new Tournament(new TournamentData { TournamentId = 1 });
        // A busy machine may hold up one of them, but hardly all.
        var hanging = Enumerable.Range(0, 3).Min(_ => Measure(played));
        var reading = Enumerable.Range(0, 3).Min(_ => Read());
        Assert.True(
            hanging < 50 && reading < 50,
            $"The longest step took {hanging:F1} ms with a hanging request, {reading:F1} with a long answer"
        );

        double Read()
        {
            var found = 0;
            tournament.GetBoard(players => found = players.Count);
            // Goes on past 400 steps if the board has not come yet, so that the step which
            // delivers it is among those measured.
            var longest = Measure(played, () => found > 0);
            Assert.Equal(100_000, found);
            return longest;
        }
    }

    /// <summary>Milliseconds of the longest step.</summary>
    static double Measure(PlayedGame played, Func<bool>? until = null)
    {
        var longest = 0.0;
        // Without a condition, null == false is false and the loop ends after 400 steps. With one,
        // it runs at least 400 steps and then on until the condition holds.
        for (var steps = 0; steps < 400 || until?.Invoke() == false; steps++)
        {
            var began = Stopwatch.GetTimestamp();
            played.Step();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            // Outside the measured span, it leaves the server's threads time to work.
            Thread.Sleep(1);
        }
        return longest;
    }

    /// <summary>Profiles and boards are kept for times without a connection, but nobody else can read them.</summary>
    [Fact]
    public void Log_and_files_hold_no_secret_no_ticket_no_profile_and_nothing_that_was_said()
    {
        using var folder = new TempFolder();
        using var backend = new SocialBackend
        {
            Answer = static request =>
                request.Line.EndsWith("get_board", StringComparison.Ordinal)
                    ? new("""{"board_players":[{"player_name":"Bob Secretname"}]}""")
                    : ChatPlayer(request),
        };
        var tournament = new Tournament(new TournamentData { TournamentId = 1 });
        // Disposal runs backwards, game, store, log, and is over before the files are read below.
        using (var log = new LogFile(folder.File("log.txt")))
        using (var store = new FileStore(folder.Path))
        {
            using var game = new SocialGame(backend, store).LogIn();
            var chat = game.Get(TeamChatManager.GetCurrentTeamChatAsync())!;
            game.Until(() => backend.Guests.Any(guest => guest.Types.Contains("connect")));
            var guest = backend.Guests.Single();
            guest.Heard = frame => guest.Acknowledge(frame);
            game.Get(chat.SendTextMessageAsync("whispered words"));
            var heard = false;
            chat.OnNewMessage += _ => heard = true;
            // Not JSON at all, then an object where text belongs, then a sound frame. An error
            // message that quotes its input would carry the words into the log. Waiting for the
            // sound frame means the two before it have come in.
            guest.Send("whispered words");
            guest.Send(
                Frame.Replace("\"hi\"", "{\"whispered words\":1}", StringComparison.Ordinal)
            );
            guest.Send(Frame.Replace("hi", "whispered words", StringComparison.Ordinal));
            game.Until(() => heard);
            Assert.Equal("Bob Secretname", NameOnBoard(game, tournament));
            // From here the calls fail, so the log also gets whatever is written without a server.
            backend.Stop();
            game.Until(() => !KestruneChat.Instance.IsOpen);
            game.Get(TeamManager.GetTeam("7"));
            game.Host.Run(70);
            store.Save();
            store.Flush();
        }
        using (var store = new FileStore(folder.Path))
        {
            // The server is stopped, so both names can come only from the store. This proves that
            // the files hold them, and that the search below misses them because they are
            // unreadable, not absent.
            using var offline = new SocialGame(backend, store).LogIn();
            Assert.Equal("Ann Secretname", Client.Instance.GetPlayer().PlayerName);
            Assert.Equal("Bob Secretname", NameOnBoard(offline, tournament));
        }
        // The chat's handshake carries the ticket in its query. Single also fails if the game
        // connected twice.
        var ticket = backend
            .Requests.Single(request => request.Line.Contains("token=", StringComparison.Ordinal))
            .Line.Split("token=")[1];
        foreach (var file in Directory.GetFiles(folder.Path))
        {
            var text = File.ReadAllText(file);
            // The ticket's third part is looked for alone as well, which catches a ticket written
            // in shortened form.
            Assert.All(
                [SocialGame.Secret, ticket, ticket.Split('.')[2], "whispered", "Secretname"],
                secret => Assert.DoesNotContain(secret, text, StringComparison.Ordinal)
            );
        }
        // Proves that the log was written and names chat traffic by type. An empty log would pass
        // the search above.
        Assert.Contains(
            "chat: new_message",
            File.ReadAllText(folder.File("log.txt")),
            StringComparison.Ordinal
        );
    }

    static string NameOnBoard(SocialGame game, Tournament tournament)
    {
        string? name = null;
        tournament.GetBoard(players => name = players.Single().PlayerName);
        game.Until(() => name != null);
        return name!;
    }
}
