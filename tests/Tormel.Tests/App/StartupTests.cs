/*
 * Runs the whole game on an in-memory store and checks what must hold when it starts, pauses,
 * comes back and ends. xUnit builds a new instance for each test, so the store is empty at first,
 * yet two games started in one test share it and the second sees what the first saved. Time moves
 * when a test calls Step or Host.Run; a run of 1 lets loading finish before services are read. A
 * game is disposed before the next one starts, because services and contexts are reached through
 * static members.
 */
using Tormel.Engine.Storage;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Blockers;
using Tormel.Game.Base.Splash;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Main;
using Xunit;

namespace Tormel.Tests.App;

public sealed class StartupTests
{
    readonly MemoryStore store = new();

    /// <summary>
    /// Errors given to OnError are dropped here, so a test has to look at Failure or at the state
    /// itself to notice them.
    /// </summary>
    TormelGame Start(string? content = null) =>
        TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = content ?? GameHost.Content,
                OnError = _ => { },
            }
        );

    [Fact]
    public void The_game_gets_ready_within_a_second()
    {
        using var game = Start();
        // One of the 39 loading steps already counts when Start returns. Adding or removing a step
        // changes this fraction as well as the count in the test of the order.
        Assert.Equal(1 / 39f, game.Loading.Progress, 4);
        var steps = 0;
        // At most 60 steps are made, so a game that never gets ready fails the next assertion
        // instead of hanging the run.
        while (!game.IsReady && steps++ < 60)
            game.Step();
        Assert.True(game.IsReady);
        game.Step();
        Assert.Equal(1, game.Loading.Progress);
        Assert.Null(game.Failure);
    }

    [Fact]
    public void A_changed_value_is_there_at_the_next_start()
    {
        using var content = GameHost.CopyTuning();
        foreach (var sky in (string[])["light", "dark"])
        {
            var theme = content.File("tuning/theme.json");
            // The file is changed in place, so the order of the two words matters: "light"
            // replaces itself and leaves the text to be found for "dark". The other way round, the
            // second pass would find no "light" and the sky would stay dark.
            var text = File.ReadAllText(theme).Replace("\"light\"", $"\"{sky}\"");
            File.WriteAllText(theme, text);
            using var game = Start(content.Path);
            game.Host.Run(1);
            Assert.Equal(sky, game.Host.Scene.Sky);
        }
    }

    [Fact]
    public void Steps_begin_in_the_order_that_others_rely_on()
    {
        using var game = Start();
        game.Host.Run(1);
        var order = game.Loading.Profiler.Items.Select(item => item.Name).ToList();
        Assert.Equal(39, order.Count);
        Assert.Equal(
            [
                "AddressedAssetsLoader",
                "InitCorvaneLoader",
                "FirebaseLoader",
                "StageServicesLoader",
                "StageCrashReporterLoader",
                "TapticFeedbackLoader",
                "SafeAreaLoader",
            ],
            order.Take(7)
        );
        // Beyond the first seven, just these two relations are fixed, so the other steps may
        // change places without breaking the test.
        var splash = order.IndexOf("DisableSplashScreenLoader");
        Assert.True(splash < order.IndexOf("GameSwitcherLoader"));
        Assert.True(splash < order.IndexOf("CheckNotificationsPermissionsLoader"));
    }

    [Fact]
    public void Sessions_count_starts_and_returns_but_not_breaks()
    {
        var sessions = new List<int>();
        var isFirst = new List<bool>();
        using (var game = Start())
        {
            game.Host.Run(1);
            Note();
            // The flag has to stay up until Resume is over, so that both halves of the break fall
            // under the ad. The count then stays at 1, the plain pause that follows makes it 2,
            // and the second start, on the same store, makes it 3.
            CorvaneService.Instance.AppPausedService.IsShowingAd = true;
            game.Pause();
            game.Resume();
            CorvaneService.Instance.AppPausedService.IsShowingAd = false;
            Note();
            game.Pause();
            game.Resume();
            Note();
        }
        using var again = Start();
        again.Host.Run(1);
        Note();
        Assert.Equal([1, 1, 2, 3], sessions);
        Assert.Equal([true, true, false, false], isFirst);

        void Note()
        {
            sessions.Add(CorvaneService.Instance.SessionsService!.TotalSessions);
            isFirst.Add(CorvaneService.Instance.IsFirstSession);
        }
    }

    [Fact]
    public void Without_the_dock_whoever_comes_back_finds_the_main_menu_first()
    {
        using var played = new PlayedGame(
            PlayedGame.At(5),
            """{"Tormel_BottomMenuBarActive":false}"""
        );
        Assert.True(played.Player.WaitForLevel());
        Assert.False(ModalService.Instance.HasAnyModalUi);
        // The first start goes straight into a level with no modal open. After the restart the
        // menu lies over the game and holds it paused, so Play has to close it before a block can
        // be tapped.
        played.Restart();
        played.Player.Wait(2);
        Assert.True(ModalService.Instance.HasAnyModalUi);
        Assert.True(Contexts.sharedInstance.gameState.isPause);
        Assert.True(played.Player.Press("Play"));
        Assert.True(played.Player.WaitForLevel());
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.True(played.Player.TapFreeBlock());
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Keys_of_an_older_version_get_their_new_names_before_anybody_reads_them()
    {
        // The old key must be in the store before Start, because the renaming happens while the
        // game loads. Afterwards the 40 is the gold balance and the old key is gone.
        store.SetInt("Game.Coins", 40);
        using var folder = GameHost.CopyTuning();
        folder.Replace(
            "tuning/app.json",
            "\"LocalMigrations\": []",
            """ "LocalMigrations": [{ "OldToNewInts": { "Game.Coins": "Game.Currency.GC" } }] """
        );
        using var game = Start(folder.Path);
        game.Host.Run(1);
        Assert.Equal(40, CurrencyService.GetGoldCurrencyBalance());
        Assert.False(store.Has("Game.Coins"));
    }

    [Fact]
    public void What_a_listener_writes_while_the_game_ends_is_saved()
    {
        using (var game = Start())
        {
            game.Host.Run(1);
            // This handler runs when the using block disposes the game, so the assertions have to
            // stand after the block. A clean store there shows that saving comes after Deinited.
            CorvaneService.Instance.Deinited += () => store.SetInt("last word", 1);
        }
        Assert.False(store.IsDirty);
        Assert.True(store.Has("last word"));
    }

    [Fact]
    public void What_the_last_frame_wrote_is_saved_when_the_window_is_minimised()
    {
        using var game = Start();
        game.Host.Run(1);
        // No step follows this write, which leaves Pause as the one call that can save it.
        store.SetInt("last frame", 1);
        game.Pause();
        Assert.False(store.IsDirty);
    }

    [Fact]
    public void Played_time_goes_on_after_weeks_of_it()
    {
        // Near 1,000,000 neighbouring floats are 0.0625 apart, so adding a sixtieth of a second
        // straight to the stored value would round back to the same number and the total would
        // stand still.
        store.SetFloat("Corvane.Session.TotalLength", 1_000_000);
        using var game = Start();
        game.Host.Run(11);
        Assert.InRange(store.GetFloat("Corvane.Session.TotalLength"), 1_000_009, 1_000_011);
    }

    [Fact]
    public void A_question_that_fails_gives_the_splash_screen_its_place_back()
    {
        using var game = Start();
        game.Host.Run(1);
        var contexts = Contexts.sharedInstance;
        // The task is left open by hand so that the blocker can be seen while the question is
        // still waiting.
        var question = new TaskCompletionSource<bool>();
        var run = SplashScreenService.HideSplashScreenAndRunTask(
            contexts,
            SplashScreenBlockerReason.NoInternet,
            question.Task
        );
        Assert.True(contexts.app.splashBlockers.IsBlocked);
        question.SetException(new IOException());
        // The step lets the waiting code go on after the exception. The failure must reach the
        // caller through the returned task, and the blocker must be released all the same.
        game.Step();
        Assert.True(run.IsFaulted);
        Assert.False(contexts.app.splashBlockers.IsBlocked);
    }
}
