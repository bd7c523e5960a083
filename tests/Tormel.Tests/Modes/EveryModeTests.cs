using Tormel.Engine.Input;
using Tormel.Game;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.Modes;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Main.Developer;
using Tormel.Scenes.Modes;
using Xunit;

namespace Tormel.Tests.Modes;

/// <summary>Each mode is won, lost, begun anew, left and killed, and the main track always goes on as it was.</summary>
public sealed class EveryModeTests
{
    const int Levels = 10;

    public static TheoryData<string> Modes =>
        [.. ModePlayer.All.Select(static player => player.ModeId)];

    static GameContext World => PlayedGame.World;

    /// <summary>A player who knows the mode is on the main track.</summary>
    static PlayedGame AtLevel(string mode, out ModePlayer player)
    {
        player = ModePlayer.All.Single(player => player.ModeId == mode);
        var store = PlayedGame.At(200);
        player.Learn(store);
        var played = new PlayedGame(store);
        ModePlayer.WaitForLevel(played.Player);
        return played;
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void Every_level_can_be_won_and_lost(string mode)
    {
        using var played = AtLevel(mode, out var player);
        var left = PlayedGame.Left;
        for (var level = 0; level < Levels; level++)
        {
            player.Begin(played.Player, level);
            if (player.CanLose)
            {
                Assert.True(player.Lose(played.Player), $"level {level + 1} can't be lost");
                played.Player.WaitFor(static () => ModalService.Instance.HasAnyModalUi);
                GameModeManagementService.EndMode(GameModeEndType.Fail, loadMainTrack: true);
                AssertIsBack(played, left);
                player.Begin(played.Player, level);
            }
            Assert.True(player.Win(played.Player), $"level {level + 1} can't be won");
            var coins = CurrencyService.GetGoldCurrencyBalance();
            Assert.True(
                played.Player.WaitFor(static () => ModalService.Instance.HasAnyModalUi, 15)
            );
            // Either the next level follows or the main track.
            Assert.True(
                played.Player.WaitFor(
                    () =>
                        !played.Player.GoOn()
                        && !World.isLevelComplete
                        && !ModalService.Instance.HasAnyModalUi,
                    30
                )
            );
            Assert.True(CurrencyService.GetGoldCurrencyBalance() > coins);
            GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
            AssertIsBack(played, left);
        }
        Assert.Empty(played.Errors);
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void The_event_log_ends_the_level_that_it_has_begun(string mode)
    {
        using var played = AtLevel(mode, out var player);
        player.Begin(played.Player, 3);
        Assert.True(player.Win(played.Player));
        played.Player.WaitFor(() => played.Player.GoOn(), 15);
        played.Player.Wait(3);
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
        var told = EventLog.Instance.Events.ToList();
        var end = told.FindIndex(static one => one.Name == "level_end");
        var start = told.FindLastIndex(end, static one => one.Name == "level_start");
        Assert.Equal(told[start]["level_id"], told[end]["level_id"]);
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void A_mode_can_be_left_at_any_moment(string mode)
    {
        // Half of them the power goes.
        const int times = 100;
        var random = new Random(17);
        using var played = AtLevel(mode, out var player);
        var left = PlayedGame.Left;
        for (var i = 0; i < times; i++)
        {
            player.Begin(played.Player, i % Levels);
            for (var moves = random.Next(25); moves > 0; moves--)
            {
                if (World is { isLevelComplete: false, isLevelFailed: false })
                    player.PlayWell();
                played.Step(random.Next(1, 12));
            }
            if (i % 3 == 0)
                GameModeManagementService.RestartGameMode();
            if (i % 2 == 0)
                played.Crash();
            else
                GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
            AssertIsBack(played, left);
        }
        Assert.Empty(played.Errors);
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void Escape_shows_hidden_buttons_and_then_leads_out(string mode)
    {
        using var played = AtLevel(mode, out var player);
        player.Begin(played.Player, 1);
        World.isHideGameUi = true;
        played.Player.Strike(Key.Escape);
        Assert.False(World.isHideGameUi);
        played.Player.Wait(1);
        Assert.Null(played.Player.FindButton(Localization.Current[Localization.KeyDockHome]));
        played.Player.Strike(Key.Escape);
        played.Player.Wait(1);
        if (AutoClosePopups.Top is GameModeQuitWarningPopup)
            played.Player.Press(Localization.Current[Localization.KeyGameModeQuitLeave]);
        played.Player.WaitForLevel();
        Assert.False(Contexts.sharedInstance.gameMode.hasActiveMode);
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void Whoever_closes_the_game_after_a_win_gets_its_coins_once(string mode)
    {
        using var played = AtLevel(mode, out var player);
        foreach (var end in (Action[])[played.Restart, played.Crash])
        foreach (var seconds in (double[])[0.1, 3, 5])
        {
            player.Begin(played.Player, 4);
            var coins = CurrencyService.GetGoldCurrencyBalance();
            Assert.True(player.Win(played.Player));
            played.Player.Wait(seconds);
            var income = Contexts.sharedInstance.gameMode.totalGameModeIncome.Value;
            Assert.True(income > 0);
            end();
            played.Player.WaitForQuietLevel();
            Assert.Equal(coins + income, CurrencyService.GetGoldCurrencyBalance());
        }
    }

    /// <summary>Its coins come with a popup a moment later.</summary>
    [Theory]
    [MemberData(nameof(Modes))]
    public void A_level_that_is_won_cant_be_given_up_any_more(string mode)
    {
        using var played = AtLevel(mode, out var player);
        player.Begin(played.Player, 4);
        // A race is counted down first.
        played.Player.Wait(4);
        World.Open<GameModeQuitWarningPopup>();
        played.Player.Wait(0.5);
        Assert.True(player.Win(played.Player));
        played.Player.Wait(0.5);
        played.Player.Strike(Key.Escape);
        played.Player.Wait(0.3);
        Assert.False(ModalService.Instance.HasPopup<GameModeQuitWarningPopup>());
        Assert.True(Contexts.sharedInstance.gameMode.hasActiveMode);
    }

    [Fact]
    public void Every_mode_has_a_name_to_begin_with()
    {
        using var played = AtLevel(ModePlayer.All[0].ModeId, out _);
        var begun = new HashSet<string>();
        foreach (var (_, start) in ModeStarts.All.Where(static start => start.Key != "builder"))
        {
            start();
            ModePlayer.WaitForLevel(played.Player);
            if (Contexts.sharedInstance.gameMode.hasActiveMode)
                begun.Add(Contexts.sharedInstance.gameMode.activeMode.Value);
            played.Restart();
            ModePlayer.WaitForLevel(played.Player);
        }
        Assert.Superset(
            Configs.GameModesGlobal.GameModes.Select(static mode => mode.ModeId).ToHashSet(),
            begun
        );
    }

    /// <summary>Where no door leads to it, it is offered by itself, as soon as the player has eyes for it.</summary>
    [Fact]
    public void Three_of_a_kind_is_offered_after_every_so_many_blocks()
    {
        using var game = new PlayedGame(
            PlayedGame.At(200),
            """{"GameModeBlocks_GameModeDataVariant": "0", "TormelMatchBlock_MovedOutBlockCountToShowOffer": "10"}"""
        );
        ModePlayer.WaitForLevel(game.Player);
        game.ClearUntil(PlayedGame.Left - 9);
        Assert.False(game.Player.WaitFor(IsOffered, 2));
        game.ClearUntil(PlayedGame.Left - 1);
        Assert.True(game.Player.WaitFor(IsOffered, 2));
        Assert.True(game.Player.Press("Not now"));
        game.ClearUntil(PlayedGame.Left - 1);
        Assert.False(game.Player.WaitFor(IsOffered, 2));
        Assert.Empty(game.Errors);

        static bool IsOffered() =>
            World
                .GetGroup(GameMatcher.GameModeOfferPopup)
                .Any(static offer =>
                    offer.gameModeOfferPopup.GameModeConfig.ModeId == "MatchBlocks"
                );
    }

    static void AssertIsBack(PlayedGame played, int left)
    {
        // What the main track has to say opens when the mode is over.
        played.Player.WaitForQuietLevel();
        Assert.Equal(
            ("Normal", left, 200),
            (World.levelType.Value, PlayedGame.Left, LevelService.CurrentLevel)
        );
        // Some blocks of this level turn.
        Assert.NotEmpty(World.GetGroup(GameMatcher.RotateBlock));
        Assert.False(Contexts.sharedInstance.gameMode.hasActiveMode);
        // The next mode may not count any.
        Assert.False(Contexts.sharedInstance.gameMode.hasGameModeRemainingMoves);
        Assert.Null(AutoClosePopups.Top?.Name);
        Assert.Empty(World.gameUiBlockers.Value);
    }
}
