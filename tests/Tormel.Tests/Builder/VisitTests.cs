using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Saving;
using Tormel.Game.Builder.Tutorial;
using Tormel.Game.Features.Progression.DailyRewards;
using Tormel.Scenes;
using Tormel.Scenes.Builder;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>The way in and back.</summary>
public sealed class VisitTests
{
    static Contexts Contexts => Contexts.sharedInstance;

    [Fact]
    public void The_pile_is_found_as_it_was_left()
    {
        using var game = new PlayedGame(PlayedGame.At(50));
        game.Player.WaitForLevel();
        game.Player.TapAllInSight();
        game.Player.Wait(1);
        game.Player.WaitForLevel();
        var blocks = PlayedGame.Left;
        var hand = new BuilderPlayer(game.Game.Host, game.Player);
        var last = -1;
        for (var visit = 0; visit < 2; visit++)
        {
            hand.Enter();
            Assert.True(BuilderPlayer.IsOnBoard);
            // Who remembers a thing by its number must not find another one there later.
            var first = Contexts.brisquell.GetGroup(BrisquellMatcher.EntityId).Min(Id);
            Assert.True(first > last, $"{first} was given before");
            last = Contexts.brisquell.GetGroup(BrisquellMatcher.EntityId).Max(Id);
            Assert.False(game.Game.Host.Scene.ShowsModels);
            BrisquellService.Instance.Stop();
            game.Player.Wait(1);
            Assert.Equal(0, Contexts.brisquell.Count);
            Assert.Equal(0, Contexts.brisquellTutorial.Count);
            Assert.False(Contexts.app.hasCurrentTime);
            Assert.True(game.Game.Host.Scene.ShowsModels);
            Assert.Equal(blocks, PlayedGame.Left);
        }
        Assert.Equal(1, Host.Current.Store.GetInt("BrisquellIdle.SeenByPlayer"));
        Assert.True(game.Player.ClearLevel());
        Assert.Empty(game.Errors);
    }

    static int Id(BrisquellEntity entity) => entity.entityId.Value;

    /// <summary>They are made one after another, and the clouds on the way wait for them.</summary>
    [Fact]
    public void Pictures_of_what_is_seen_come_first()
    {
        using var game = new PlayedGame(PlayedGame.At(50));
        game.Player.WaitForLevel();
        List<string> asked = [];
        Host.Current.Interface.Sprites.Missing += asked.Add;
        new BuilderPlayer(game.Game.Host, game.Player).Enter();
        Assert.Contains("builder/wood-1", asked);
        // What twigs become, and what lies below the clouds.
        Assert.DoesNotContain("builder/wood-2", asked);
    }

    [Fact]
    public void Whoever_turns_round_at_once_gets_back_with_the_first_press()
    {
        using var board = new OpenBoard();
        var player = board.Game.Player;
        player.Strike(Key.Escape);
        player.Wait(0.7);
        Assert.NotNull(player.FindButton("Island"));
        Assert.True(player.Press("Island", 0));
        player.Wait(3);
        Assert.True(BuilderPlayer.IsOnBoard);
    }

    [Fact]
    public void Blocks_answer_again_after_a_visit_that_began_behind_a_popup()
    {
        using var game = new PlayedGame(PlayedGame.At(50));
        game.Player.WaitForLevel();
        Contexts.game.Open<DailyRewardsPopup>();
        game.Player.Wait(1);
        Assert.True(Contexts.gameState.isPause);
        BrisquellService.Instance.Start();
        game.Player.Wait(2);
        Assert.True(Contexts.gameState.isPause);
        BrisquellService.Instance.Stop();
        game.Player.Wait(2);
        Assert.False(BlockInteraction.IsDisabled(Contexts));
    }

    [Fact]
    public void The_builder_opens_with_a_level_of_the_puzzle()
    {
        const string early =
            """{"TormelBrisquell_Enabled":true,"TormelBrisquell_UnlockLevel":10}""";
        var store = PlayedGame.At(8);
        store.Delete("BQLOfferPopupSeen");
        using var game = new PlayedGame(store, early);
        game.Player.WaitForLevel();
        Assert.False(Contexts.app.isBrisquellGameAvailable);
        Assert.True(game.Player.ClearLevel());
        Assert.True(game.Player.Press("Continue", 10));
        game.Player.WaitForLevel();
        Assert.True(Contexts.app.isBrisquellGameAvailable);
        Assert.True(BuilderNews.IsAny(Contexts));

        // One level introduces one thing, and others may be in front.
        for (var level = 10; level < 14 && BrisquellOfferPopup.Seen.Value == 0; level++)
        {
            Assert.True(game.Player.ClearLevel());
            Assert.True(game.Player.Press("Continue", 10));
            game.Player.WaitForQuietLevel();
        }
        Assert.Equal(1, Host.Current.Store.GetInt("BQLOfferPopupSeen"));
    }

    [Fact]
    public void A_saved_game_can_be_handed_on()
    {
        using var board = new OpenBoard(board: 1, level: 7);
        board.Clear();
        OpenBoard.Put("hall-4", 0, 0);
        board.Game.Step(2);
        var text = new BuilderSaveCheats().SavedGame;
        OpenBoard.At(0, 0)!.LeaveBoard(OpenBoard.Builder);
        board.Game.Step(2);
        BrisquellService.Instance.Stop();
        board.Game.Player.Wait(1);
        Assert.DoesNotContain("hall-4", new BuilderSaveCheats().SavedGame);
        _ = new BuilderSaveCheats { SavedGame = text };
        board.Hand.Enter();
        Assert.Equal("hall-4", OpenBoard.At(0, 0)!.objectId.Value);
        Assert.Equal(7, OpenBoard.Builder.playerLevel.Value);
    }

    [Fact]
    public void Holes_in_saved_records_keep_nobody_out()
    {
        var store = PlayedGame.At(50);
        store.SetString("PlayerData", """{"Level":9,"Xp":0}""");
        store.SetString("DiscoveredObjects", "{}");
        store.SetString("ExpertRoaster", """{"Value":[null,{"ExpertSkillData":[]}]}""");
        store.SetString("ExpertCollection", "{}");
        store.SetString("ThirtyDaysHardCurrencyPack.Status", """{"Value":2}""");
        store.SetString("IdleData.Board.Clover", """{"IdleObjects":null}""");
        store.SetString("Board.Clover.Trader.4004", "{}");
        store.SetString(
            "Board.Clover",
            """
            {"VineAreas":null,"BoardObjects":[
              {"Position":{"X":0,"Y":0},"StackSize":1},
              {"ObjectId":"wood-2","Position":{"X":1,"Y":0},"StackSize":2}]}
            """
        );
        using var game = new PlayedGame(store);
        game.Player.WaitForLevel();
        new BuilderPlayer(game.Game.Host, game.Player).Enter();
        game.Player.Wait(2);
        Assert.Equal(2, OpenBoard.At(1, 0)!.stackSize.Value);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Visits_leave_nothing_behind()
    {
        using var game = new PlayedGame(PlayedGame.At(50));
        game.Player.WaitForQuietLevel();
        BuilderPlayer.Settle(0, 0, 4);
        var hand = new BuilderPlayer(game.Game.Host, game.Player);
        var counts = new List<Census>();
        for (var visit = 0; visit < 6; visit++)
        {
            hand.Enter();
            hand.PlayUntil(static () => false, 40);
            BrisquellService.Instance.Stop();
            game.Player.Wait(8);
            counts.Add(Census.Take(game.Game.Host));
        }
        Assert.Equal("", counts[^1].GrowthSince(counts[1]));
    }

    /// <summary>Whoever has never been there learns by doing, and can't get stuck.</summary>
    [Fact]
    public void A_newcomer_is_led_from_the_first_tap_to_the_free_board()
    {
        using var game = new PlayedGame(PlayedGame.At(50));
        game.Player.WaitForLevel();
        var hand = new BuilderPlayer(game.Game.Host, game.Player);
        hand.Enter();
        Assert.Equal(TutorialState.Stacks, Contexts.brisquellTutorial.currentState.Value);

        // Whoever breaks off here begins anew, with all that was spent.
        var coins = OpenBoard.Coins;
        OpenBoard.Coins -= 80;
        game.Restart();
        game.Player.WaitForLevel();
        hand = new BuilderPlayer(game.Game.Host, game.Player);
        hand.Enter();
        Assert.Equal(TutorialState.Stacks, Contexts.brisquellTutorial.currentState.Value);
        Assert.Equal(coins, OpenBoard.Coins);
        Assert.True(
            hand.PlayUntil(
                () =>
                {
                    Assert.False(ModalService.Instance.HasAnyModalUi);
                    return !Contexts.brisquellTutorial.hasCurrentState;
                },
                60
            )
        );
        Assert.True(Contexts.brisquell.isSaveSystemEnabled);
        Assert.Empty(game.Errors);

        game.Crash();
        game.Player.WaitForLevel();
        new BuilderPlayer(game.Game.Host, game.Player).Enter();
        Assert.False(Contexts.brisquellTutorial.hasCurrentState);
    }
}
