using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Deleting;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Stage;
using Tormel.Game.Builder.Store;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>What a finger on the board does.</summary>
public sealed class TouchTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Fact]
    public void A_finger_that_stays_taps_again_and_again()
    {
        using var board = new OpenBoard();
        board.Clear();
        Builder.ReplaceTapFrequencyDivider(1.25f);
        var crate = OpenBoard.PutCrate(5, -1, [.. Enumerable.Repeat("wood-1", 12)]);
        var effects = Configs.BrisquellEffects;
        var pointer = board.Game.Game.Host.Pointer;
        pointer.Press(OpenBoard.PointOf(crate));
        board.Game.Player.Wait(effects.InitialTapAndHoldDelay - 0.05);
        Assert.Equal(12, crate.stackSize.Value);
        board.Game.Player.Wait(0.1 + 4 * effects.TapAndHoldInterval / 1.25);
        Assert.InRange(crate.stackSize.Value, 6, 8);
        var left = crate.stackSize.Value;
        pointer.Release(OpenBoard.PointOf(crate));
        board.Game.Player.Wait(1);
        Assert.Equal(left, crate.stackSize.Value);
    }

    [Fact]
    public void What_is_dropped_finds_its_place()
    {
        using var board = new OpenBoard();
        board.Clear();
        var wood = OpenBoard.Put("wood-1", 0, 0);
        var stone = OpenBoard.Put("stone-1", 2, 1);
        board.Drag(wood, OpenBoard.PointOf(2, 1));
        Assert.Equal(new(2, 1), wood.boardPosition.Value);
        Assert.NotEqual(new(2, 1), stone.boardPosition.Value);

        // Something large stays where it is.
        var wonder = OpenBoard.Put("lighthouse", 4, 0);
        board.Drag(wood, OpenBoard.PointOf(4, 1));
        Assert.Equal(new(4, 0), wonder.boardPosition.Value);
        Assert.NotEqual(
            wonder,
            OpenBoard.At(wood.boardPosition.Value.X, wood.boardPosition.Value.Y)
        );
    }

    /// <summary>The others can only go where the dropped thing stood, if nothing grows there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void On_a_full_board_nothing_is_lost_by_a_drop(bool hasRoom)
    {
        using var board = new OpenBoard();
        board.Clear();
        var wonder = OpenBoard.Put("lighthouse", 0, 2);
        OpenBoard.Fill(butFor: 0);
        var before = Places();
        if (!hasRoom)
            Builder.ReplaceVineAreaMap([new(0, 2), new(1, 2), new(0, 3), new(1, 3)]);
        wonder.ReplaceBrisquellPosition3(GridService.GridToWorld(new Vector2Int(3, 2)));
        wonder.isDroppedBoardObject = true;
        board.Game.Player.Wait(1);

        Assert.Equal(new(hasRoom ? 3 : 0, 2), wonder.boardPosition.Value);
        Assert.Equal(hasRoom ? 5 : 0, before.Except(Places()).Count());
        // Nobody stands on another's cell.
        Assert.All(before, static thing =>
        {
            var cell = thing.Key.boardPosition.Value;
            Assert.Equal(thing.Key, GridService.GetEntityForBoardPosition(Builder, cell.X, cell.Y));
        });

        static Dictionary<BrisquellEntity, Vector2Int> Places() =>
            OpenBoard
                .Things()
                .ToDictionary(static thing => thing, static thing => thing.boardPosition.Value);
    }

    /// <summary>Flat ground, a hill, a mountain, and the rows at the foot of both.</summary>
    [Fact]
    public void On_raised_ground_the_hand_meets_what_it_sees()
    {
        using var board = new OpenBoard(1, 1, 17);
        board.Game.Player.Wait(1);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        board.Clear();
        var cell = new Vector2(0, BoardCamera.PixelsPerCell(Builder));
        foreach (var row in (int[])[4, 5, 6, 8, 9, 11])
        {
            var thing = OpenBoard.Put("light-1", 1, row);
            OpenBoard.Put("shell-1", 1, row + 1);
            Builder.ReplaceCameraScroll(row * GridService.GridElementSize / 2);
            board.Game.Step(2);
            var foot = OpenBoard.PointOf(thing);
            foreach (var part in (float[])[-0.3f, 0, 0.3f])
            {
                board.Game.Game.Host.Pointer.Press(foot + part * cell);
                board.Game.Step();
                Assert.Equal((row, part, thing), (row, part, Builder.inputSelectedEntity));
                board.Game.Game.Host.Pointer.Release(foot + part * cell);
                board.Game.Step(3);
            }
            board.Drag(thing, OpenBoard.PointOf(OpenBoard.At(1, row + 1)!) + new Vector2(200, 0));
            Assert.Equal(new(2, row + 1), thing.boardPosition.Value);
            foreach (var left in OpenBoard.Things())
                left.LeaveBoard(Builder);
            board.Game.Step(2);
        }
    }

    [Fact]
    public void No_cell_stays_behind_a_button_in_a_narrow_window()
    {
        using var board = new OpenBoard(board: 2, level: 18);
        // The most buttons that there can be: the way back, the event and the camps, and on the other side the month of gems.
        MonthPack.Unlock();
        MonthPack.Begin();
        Builder
            .CreateEntity()
            .AddBrisquellRequestCampObjectUnlock(Builder.loadedBoard.Value.CampLevelSaveKey);
        board.Hand.GoToEvent(Configs.BrisquellEvents.TimedEvents[0].Events[0].Board);
        board.Clear();
        board.Game.Player.Wait(1);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        Assert.Equal(5, HudButtons.All.Count(static button => button.IsVisible()));
        var host = board.Game.Game.Host;
        host.Screen.Resize(800, 1280);
        BoardCamera.ScrollBy(Builder, 1000);
        board.Game.Player.Wait(0.5);
        var top = Builder.loadedBoard.Value.Height - 1;
        for (var x = 0; x < 6; x++)
            Assert.Equal("touch", host.Interface.Find(OpenBoard.PointOf(x, top))?.Name);
    }

    /// <summary>Over a thing high up in the window is no room for it, or there are buttons.</summary>
    [Theory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    public void What_the_player_asks_for_comes_into_sight(int width, int height)
    {
        using var board = new OpenBoard(board: 2, level: 18);
        board.Clear();
        var host = board.Game.Game.Host;
        host.Screen.Resize(width, height);
        // The offer of the visit.
        board.Game.Player.Wait(3);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        var house = OpenBoard.Put("home-1", 5, 7);
        board.Game.Player.Wait(1);
        house.isActivatedBoardObject = true;
        board.Game.Player.Wait(1);
        var card = (BoardPanel)house.contextUi.Value;
        var (middle, reach) = (card.ScreenRect.Center, card.ScreenRect.Size / 2 - new Vector2(20));
        foreach (var way in (Vector2[])[new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)])
            Assert.True(card.Holds(host.Interface.Find(middle + way * reach)));
    }

    [Fact]
    public void Houses_that_go_together_leave_the_board_where_it_is()
    {
        using var board = new OpenBoard(board: 2, level: 18);
        board.Clear();
        OpenBoard.Put("home-1", 0, 0);
        var house = OpenBoard.Put("home-1", 5, 7);
        board.Game.Player.Wait(1);
        house.isActivatedBoardObject = true;
        board.Game.Player.Wait(1);
        Assert.Single(OpenBoard.Things("home-2"));
        Assert.Equal(0, Builder.cameraScroll.Value);
    }

    [Fact]
    public void A_thing_held_at_the_border_takes_the_board_along()
    {
        using var board = new OpenBoard(level: 5);
        board.Clear();
        var wood = OpenBoard.Put("wood-1", 2, 1);
        var pointer = board.Game.Game.Host.Pointer;
        var top = new Vector2(540, Screen.ColumnHeight - 100);
        pointer.Press(OpenBoard.PointOf(wood));
        board.Game.Step();
        pointer.Move(new(540, 900));
        board.Game.Step();
        pointer.Move(top);
        board.Game.Player.Wait(0.2);
        var scroll = Builder.cameraScroll.Value;
        board.Game.Player.Wait(0.2);
        Assert.InRange(Builder.cameraScroll.Value, scroll + 1, 100);
        Assert.Equal(top.Y, OpenBoard.PointOf(wood).Y, 60f);
        pointer.Release(top);
        board.Game.Player.Wait(0.5);
        Assert.InRange(wood.boardPosition.Value.Y, 4, 20);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void The_crate_button_is_a_bin_from_a_level_on(int level, bool isBin)
    {
        using var board = new OpenBoard(level: level);
        board.Clear();
        var wood = OpenBoard.Put("wood-1", 2, 0);
        board.Drag(wood, new(540, 150), wait: 0.1);
        // A second tap of the same hand throws nothing away.
        for (var y = 500; y < 1300; y += 60)
            board.Game.Player.Tap(new(540, y));
        Assert.Equal(isBin, ModalService.Instance.HasPopup<ObjectDeletionConfirmationPopup>());
        Assert.True(wood.isEnabled);
        if (!isBin)
            return;
        Assert.True(board.Game.Player.Press("Throw away"));
        board.Game.Player.Wait(1);
        Assert.Empty(OpenBoard.Things("wood-1"));
    }
}
