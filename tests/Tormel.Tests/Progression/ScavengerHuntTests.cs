using System.Text.Json.Nodes;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.Modes.ScavengerHunt;
using Xunit;

namespace Tormel.Tests.Progression;

public sealed class ScavengerHuntTests
{
    static int Hidden =>
        ScavengerHuntService.Groups.Sum(static group => group.scavengerHuntCollectableGroup.Count);

    static GameEntity? Carrier =>
        PlayedGame.World.GetGroup(GameMatcher.ScavengerHuntBlockBridge).FirstOrDefault();

    static Vector3Int[] Carriers =>
        [
            .. PlayedGame
                .World.GetGroup(GameMatcher.ScavengerHuntBlockBridge)
                .Select(static block => block.orientation.Position)
                .OrderBy(static cell => (cell.X, cell.Y, cell.Z)),
        ];

    /// <summary>On the first level with a hunt, with so few blocks left that the player is invited.</summary>
    static PlayedGame Invited(int wonBefore = 0, string? content = null)
    {
        var store = PlayedGame.At(139);
        store.SetInt("ScavengerHuntLastReward", wonBefore);
        var played = new PlayedGame(
            store,
            """{"TormelLevelUp_EnableNormalLevelUp":false}""",
            content
        );
        played.Player.WaitForQuietLevel();
        while (!ModalService.Instance.HasPopup<ScavengerHuntIntroPopup>())
        {
            Assert.True(PlayedGame.Left > 3, "Nobody was invited.");
            if (!ModalService.Instance.HasAnyModalUi)
                PlayedGame.ClickFreeBlock();
            else
                played.Player.GoOn();
            played.Step(2);
        }
        Assert.InRange(PlayedGame.Left, 16, 60);
        return played;
    }

    static PlayedGame Hunting(int wonBefore = 0, string? content = null)
    {
        var played = Invited(wonBefore, content);
        Assert.True(played.Player.Press("Play"));
        played.Player.Wait(1);
        return played;
    }

    /// <summary>Takes the blocks with things out of the pile as a tool would.</summary>
    static void FindAll(PlayedGame played)
    {
        while (Carrier is { } carrier)
        {
            carrier.isMovedOut = true;
            played.Step(2);
        }
    }

    [Theory]
    [InlineData(0, 20, 40)]
    [InlineData(1, 22, 40)]
    [InlineData(15, 40, 0.5f)] // Even then no time runs out over the won hunt.
    public void A_hunt_is_won_by_freeing_all_things_in_time(int wonBefore, int coins, float left)
    {
        using var played = Hunting(wonBefore);
        Assert.Equal(3, Hidden);
        Assert.Equal(45, ScavengerHuntService.Clock!.Seconds);
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(1);
        Assert.InRange(ScavengerHuntService.Clock!.Seconds, 43, 44.5f);
        Assert.True(played.Player.WaitFor(() => ScavengerHuntService.Clock!.Seconds <= left, 50));
        FindAll(played);
        Assert.True(
            played.Player.WaitFor(static () =>
                ModalService.Instance.HasPopup<ScavengerHuntCompletePopup>()
            )
        );
        Assert.False(ScavengerHuntService.IsRunning);
        played.Player.Wait(2);
        Assert.False(ModalService.Instance.HasPopup<ScavengerHuntFailPopup>());
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(coins, CurrencyService.GetGoldCurrencyBalance());
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Time_that_runs_out_can_be_bought_back_or_ends_the_hunt()
    {
        using var played = Hunting();
        PlayedGame.ClickFreeBlock();
        Assert.True(
            played.Player.WaitFor(
                static () => ModalService.Instance.HasPopup<ScavengerHuntFailPopup>(),
                50
            )
        );
        Assert.True(played.Player.Press("+20 seconds"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.True(ScavengerHuntService.IsRunning);
        PlayedGame.ClickFreeBlock();
        Assert.True(
            played.Player.WaitFor(
                static () => ModalService.Instance.HasPopup<ScavengerHuntFailPopup>(),
                25
            )
        );
        Assert.True(played.Player.Press("No, thanks"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.Null(Carrier);
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void It_waits_while_the_moves_have_run_out_and_goes_on_with_more()
    {
        using var played = Hunting();
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(1);
        PlayedGame.World.ReplaceChallengeRemainingMoves(0);
        Assert.True(played.Player.WaitFor(static () => PlayedGame.World.isLevelFailed));
        var (hidden, seconds) = (Hidden, ScavengerHuntService.Clock!.Seconds);
        Assert.True(played.Player.Press("+10 moves", 10));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.True(ScavengerHuntService.IsRunning);
        Assert.Equal((hidden, seconds), (Hidden, ScavengerHuntService.Clock!.Seconds));
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(1);
        Assert.True(ScavengerHuntService.Clock!.Seconds < seconds);
    }

    [Theory]
    [InlineData(false, 23)]
    [InlineData(true, 25)] // The last block left two seconds before.
    public void It_goes_on_where_it_was_when_the_game_is_opened_again(bool crashes, int seconds)
    {
        using var played = Hunting();
        Carrier!.isMovedOut = true;
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(20);
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(2);
        var things = Carriers;
        if (crashes)
            played.Crash();
        else
            played.Restart();
        played.Player.WaitForQuietLevel();
        Assert.Equal(things, Carriers);
        Assert.InRange(ScavengerHuntService.Clock!.Seconds, seconds - 0.3f, seconds + 0.3f);
        FindAll(played);
        Assert.True(
            played.Player.WaitFor(static () =>
                ModalService.Instance.HasPopup<ScavengerHuntCompletePopup>()
            )
        );
        played.Restart();
        played.Player.WaitForQuietLevel();
        Assert.False(ScavengerHuntService.IsRunning);
        Assert.Equal(20, CurrencyService.GetGoldCurrencyBalance());
        Assert.Empty(played.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_goes_on_when_its_level_is_chosen_again(bool isElsewhereBefore)
    {
        using var played = Hunting();
        Carrier!.isMovedOut = true;
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(1);
        var things = Carriers;
        if (isElsewhereBefore)
        {
            LevelService.StartLevel(100);
            played.Player.WaitForQuietLevel();
            Assert.False(ScavengerHuntService.IsRunning);
            PlayedGame.ClickFreeBlock();
            played.Player.Wait(1);
        }
        LevelService.StartLevel(139);
        played.Player.WaitForQuietLevel();
        Assert.Equal(things, Carriers);
        Assert.Equal(2, Hidden);
        Assert.True(ScavengerHuntService.IsRunning);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_level_that_was_lost_and_closed_begins_without_it()
    {
        using var played = Hunting();
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(1);
        PlayedGame.World.ReplaceChallengeRemainingMoves(0);
        Assert.True(played.Player.WaitFor(static () => PlayedGame.World.isLevelFailed));
        played.Restart();
        played.Player.WaitForQuietLevel();
        Assert.False(ScavengerHuntService.IsRunning);
        Assert.Null(Carrier);
    }

    [Fact]
    public void Won_with_the_last_move_it_waits_for_more_moves()
    {
        using var played = Hunting();
        FindAll(played);
        PlayedGame.World.ReplaceChallengeRemainingMoves(0);
        Assert.True(played.Player.WaitFor(static () => PlayedGame.World.isLevelFailed));
        played.Player.Wait(2);
        Assert.False(ModalService.Instance.HasPopup<ScavengerHuntCompletePopup>());
        Assert.True(played.Player.Press("+10 moves", 10));
        Assert.True(
            played.Player.WaitFor(static () =>
                ModalService.Instance.HasPopup<ScavengerHuntCompletePopup>()
            )
        );
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_kind_of_which_nothing_hides_leaves_the_others_their_places()
    {
        using var content = GameHost.CopyTuning();
        content.Tune("scavenger-hunt", static hunts =>
            hunts["ScavengerHuntConfigurationSet"]![0]!["140"]!["NumberOfCollectables"] =
                new JsonArray(0, 2)
        );
        using var played = Hunting(content: content.Path);
        Assert.Equal(2, Hidden);
    }

    [Fact]
    public void Who_refuses_isnt_asked_again_in_this_attempt()
    {
        using var played = Invited();
        Assert.True(played.Player.Press("Not now"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        PlayedGame.ClickFreeBlock();
        played.Player.Wait(2);
        Assert.False(ModalService.Instance.HasAnyModalUi);
    }

    [Fact]
    public void A_visit_to_the_builder_gives_the_hunt_up()
    {
        using var played = Hunting();
        PlayedGame.ClickFreeBlock();
        BrisquellService.Instance.Start();
        played.Player.Wait(1);
        BrisquellService.Instance.Stop();
        played.Player.Wait(50);
        Assert.Null(Carrier);
        Assert.False(ModalService.Instance.HasPopup<ScavengerHuntFailPopup>());
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Whoever_leaves_right_after_the_last_find_is_paid_and_leaves_no_hunt_behind()
    {
        using var played = Hunting();
        FindAll(played);
        EndlessService.StartEndlessMode();
        played.Step(2);
        Assert.False(ScavengerHuntService.IsRunning);
        Assert.Empty(ScavengerHuntService.Groups);
        Assert.Equal(20, CurrencyService.GetGoldCurrencyBalance());
    }
}
