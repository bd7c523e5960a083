using System.Numerics;
using Tormel.Game.Base.Games;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Xunit;

namespace Tormel.Tests.Blocks;

public sealed class TappingTests
{
    // The second block keeps the level from ending.
    static PlayedPile Start() =>
        new(
            new BlockData(new(0, 0, 0), BlockType.Fwd1X1),
            new BlockData(new(0, 2, 0), BlockType.Static1X1)
        );

    [Theory]
    [InlineData(0.3, 0, true)]
    [InlineData(3, 0, true)]
    [InlineData(0.1, 28, true)]
    [InlineData(0.1, 29, false)]
    public void A_touch_that_stays_in_place_is_a_tap_however_long(
        double held,
        float moved,
        bool isTap
    )
    {
        using var pile = Start();
        var (block, pointer) = (pile.Blocks[0], pile.Host.Pointer);
        var place = pile.PlaceOf(block);
        pointer.Press(place);
        pile.Step();
        pointer.Move(place + new Vector2(moved, 0));
        pile.Player.Wait(held);
        pointer.Release(place + new Vector2(moved, 0));
        pile.Step(2);
        Assert.Equal(isTap, block.isMovedOut);
        Assert.Null(PlayedPile.World.touchedBlockEntity);
    }

    [Fact]
    public void Press_and_release_between_two_steps_are_a_tap()
    {
        using var pile = Start();
        var place = pile.PlaceOf(pile.Blocks[0]);
        pile.Host.Pointer.Press(place);
        pile.Host.Pointer.Release(place);
        pile.Step(3);
        Assert.True(pile.Blocks[0].isMovedOut);
    }

    [Fact]
    public void A_touch_that_ends_behind_a_popup_moves_nothing_and_leaves_the_next_one_free()
    {
        using var pile = Start();
        var (block, pointer) = (pile.Blocks[0], pile.Host.Pointer);
        var place = pile.PlaceOf(block);
        pointer.Press(place);
        pile.Step();
        var popup = PlayedPile.World.CreateGamePopup("GameMechanicsTutorialLinkedBlocks");
        pile.Step();
        pointer.Release(place);
        pile.Step(3);
        Assert.False(block.isMovedOut);
        Assert.Null(PlayedPile.World.touchedBlockEntity);
        popup.isDestroyed = true;
        Assert.True(pile.Player.WaitFor(() => !ModalService.Instance.HasAnyModalUi));
        pile.Player.Wait(0.5);
        pile.Click(block);
        pile.Step();
        Assert.True(block.isMovedOut);
    }

    /// <summary>Behind the one that leaves all blocks hold each other.</summary>
    [Fact]
    public void The_second_half_of_a_double_click_bumps_into_nothing()
    {
        const int right = 0;
        const int left = 1;
        const int near = 5;
        List<BlockData> blocks = [LevelText.SmallBlock(new(0, 0, -1), near)];
        for (var x = -2; x < 2; x++)
        for (var y = -2; y < 3; y++)
            blocks.Add(LevelText.SmallBlock(new(x, y, 0), x % 2 == 0 ? right : left));
        using var pile = new PlayedPile([.. blocks]);
        var free = Assert.Single(pile.Blocks, BlockService.IsWorthATap);
        var place = pile.PlaceOf(free);
        pile.Player.Tap(place);
        pile.Player.Tap(place);
        pile.Player.Wait(0.5);
        Assert.True(free.isMovedOut);
        Assert.DoesNotContain("BlockBump", pile.Sound.Played);
        pile.Player.Tap(place);
        pile.Player.Tap(place);
        pile.Player.Wait(0.5);
        Assert.Single(pile.Sound.Played, "BlockBump");
    }

    [Fact]
    public void Who_takes_a_hold_off_a_block_does_not_let_it_fly_with_the_same_click()
    {
        using var pile = Start();
        var block = pile.Blocks[0];
        block.hasCustomMoveFunction = true;
        TapRules.Add(30, Free);
        pile.Click(block);
        pile.Player.Wait(0.5);
        Assert.False(block.hasCustomMoveFunction || block.isMovedOut);
        pile.Click(block);
        Assert.True(block.isMovedOut);

        static bool Free(GameEntity tapped)
        {
            var wasHeld = tapped.hasCustomMoveFunction;
            tapped.hasCustomMoveFunction = false;
            return wasHeld;
        }
    }

    /// <summary>Developers switch games without closing the program.</summary>
    [Fact]
    public void Rules_for_taps_end_with_their_game()
    {
        using var played = new PlayedGame();
        Assert.True(played.Player.WaitForLevel());
        var heard = 0;
        TapRules.Add(10, _ => heard++ > 0);
        GameSwitcherService.Instance.SwitchGame("Tormel");
        played.Step(2);
        Assert.True(played.Player.WaitForLevel());
        Assert.True(played.Player.TapFreeBlock());
        Assert.Equal(0, heard);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_block_is_lighter_under_the_mouse_and_leaves_in_its_own_colour()
    {
        using var pile = Start();
        var visuals = PlayedPile.View(pile.Blocks[0]).Visuals;
        pile.Host.Pointer.Move(pile.PlaceOf(pile.Blocks[0]));
        pile.Player.Wait(0.3);
        Assert.True(visuals is { Light: > 0, Swelling: > 1 });
        pile.Click(pile.Blocks[0]);
        pile.Player.Wait(0.15);
        Assert.True(pile.Blocks[0].isMovedOut);
        Assert.Equal((0, 1), (visuals.Light, visuals.Swelling));
    }

    [Fact]
    public void A_button_over_a_block_keeps_the_tap()
    {
        using var pile = Start();
        var block = pile.Blocks[0];
        var place = pile.PlaceOf(block);
        var cover = new Tormel.Engine.Interface.Element("cover") { SizeDelta = new(400) };
        cover.CatchesPointer = true;
        pile.Host.Interface.AddRoot("test", 500).Put(cover);
        cover.Position = new(place, 0);
        pile.Step();
        pile.Host.Pointer.Press(place);
        pile.Step();
        pile.Host.Pointer.Release(place);
        pile.Step(3);
        Assert.False(block.isMovedOut);
    }

    [Fact]
    public void A_second_finger_holds_everything_up()
    {
        using var pile = Start();
        pile.Host.Pointer.Touches.AddRange([new(0, default, default), new(1, default, default)]);
        pile.Click(pile.Blocks[0]);
        pile.Step();
        Assert.False(pile.Blocks[0].isMovedOut);
    }

    [Fact]
    public void The_last_block_ends_the_level_step_by_step()
    {
        using var pile = new PlayedPile(new BlockData(new(0, 0, 0), BlockType.Fwd1X1));
        var world = PlayedPile.World;
        pile.Click(pile.Blocks[0]);
        Assert.True(pile.Blocks[0].isMovedOut && world.isLevelCompleteRequested);
        pile.Step();
        pile.Step();
        Assert.Equal("complete", world.levelEndResult.Value);
        var popup = pile.TimeUntil(() => ModalService.Instance.HasAnyModalUi);
        Assert.Equal(1.6, popup, 0.1);
    }
}
