using Tormel.Engine.Input;
using Tormel.Engine.Interface;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Tutorial;
using Tormel.Scenes.Builder;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>The board without a mouse.</summary>
public sealed class KeysTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Fact]
    public void A_newcomer_without_a_mouse_learns_it_all()
    {
        using var game = new PlayedGame(PlayedGame.At(50));
        game.Player.WaitForLevel();
        new BuilderPlayer(game.Game.Host, game.Player).Enter();
        var tutorial = OpenBoard.Contexts.brisquellTutorial;
        for (var presses = 0; tutorial.hasCurrentState; presses++)
        {
            Assert.True(presses < 300, $"Stuck at {tutorial.currentState.Value}");
            if (tutorial.currentState.Value is TutorialState.Future)
                // No arrow leads from the last card to the way out: whoever takes it begins anew.
                Type(game, Key.Right);
            if (tutorial.currentState.Value is TutorialState.Button or TutorialState.Future)
                PressButton(game);
            else
                GoTo(game, Wanted(tutorial.currentState.Value));
        }
        Assert.True(BuilderPlayer.IsOnBoard);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void With_shift_the_arrows_move_what_stands_there()
    {
        using var board = new OpenBoard();
        board.Clear();
        var log = OpenBoard.Put("wood-2", 2, 1);
        Type(board.Game, Key.Up);
        while (RingCell(board.Game) is { Y: > 1 })
            Type(board.Game, Key.Down);
        board.Game.Game.Host.Keyboard.Press(Key.Shift);
        Type(board.Game, Key.Right);
        Type(board.Game, Key.Right);
        Assert.Equal(new(4, 1), log.boardPosition.Value);
        // At the edge it goes no further, and neither does the ring.
        for (var i = 0; i < 3; i++)
            Type(board.Game, Key.Right);
        board.Game.Game.Host.Keyboard.Release(Key.Shift);
        Assert.Equal(new(5, 1), log.boardPosition.Value);
        Assert.Equal(new(5, 1), RingCell(board.Game));
    }

    [Fact]
    public void A_held_key_brings_one_crate_after_another()
    {
        using var board = new OpenBoard();
        board.Clear();
        OpenBoard.Coins = 1000;
        Type(board.Game, Key.Up);
        while (RingCell(board.Game) != null)
            Type(board.Game, Key.Down);
        Type(board.Game, Key.Enter);
        Assert.Single(OpenBoard.Things());
        board.Game.Game.Host.Keyboard.Press(Key.Enter);
        board.Game.Player.Wait(1.2);
        board.Game.Game.Host.Keyboard.Release(Key.Enter);
        board.Game.Player.Wait(0.2);
        var crates = OpenBoard.Things().Count();
        Assert.InRange(crates, 3, 5);
        board.Game.Player.Wait(1);
        Assert.Equal(crates, OpenBoard.Things().Count());
    }

    [Fact]
    public void A_card_stays_open_until_escape()
    {
        using var board = new OpenBoard();
        board.Clear();
        var hut = OpenBoard.Put("home-1", 2, 1);
        board.Game.Player.Wait(1);
        board.Tap(hut);
        board.Game.Player.Wait(15);
        var card = (BoardPanel)hut.contextUi.Value;
        Assert.True(card.IsExpanded);
        Type(board.Game, Key.Escape);
        Assert.False(card.IsExpanded);
        Assert.True(BuilderPlayer.IsOnBoard);
    }

    [Fact]
    public void The_ring_comes_along_to_a_smaller_board()
    {
        using var board = new OpenBoard(board: 1, level: 8);
        board.Game.Player.Wait(1);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        board.Clear();
        var top = Builder.loadedBoard.Value.Height - 1;
        for (var i = 0; i <= top && RingCell(board.Game)?.Y != top; i++)
            Type(board.Game, Key.Up);
        var smaller = Configs.BrisquellEvents.TimedEvents[0].Events[0].Board;
        board.Hand.GoToEvent(smaller);
        Type(board.Game, Key.Down);
        Assert.Equal(smaller.Height - 2, RingCell(board.Game)?.Y);
    }

    static BrisquellEntity Wanted(TutorialState state) =>
        OpenBoard
            .Things()
            .First(thing =>
                !thing.isObscured
                && (
                    state == TutorialState.Crates
                        ? Builder.configMap.IsResourceNode(thing.objectId.Value)
                        : thing.objectId.Value == "wood-1"
                )
            );

    static void GoTo(PlayedGame game, BrisquellEntity thing)
    {
        var target = thing.boardPosition.Value;
        if (RingCell(game) is not { } cell)
            Type(game, Key.Up);
        else if (cell == target)
            Type(game, Key.Space);
        else if (cell.X != target.X)
            Type(game, cell.X < target.X ? Key.Right : Key.Left);
        else
            Type(game, cell.Y < target.Y ? Key.Up : Key.Down);
    }

    /// <summary>Below the board is the crate button; a card has its button chosen already.</summary>
    static void PressButton(PlayedGame game) =>
        Type(game, RingCell(game) != null ? Key.Down : Key.Enter);

    static void Type(PlayedGame game, Key key)
    {
        game.Game.Host.Keyboard.Press(key);
        game.Step(3);
        game.Game.Host.Keyboard.Release(key);
        game.Player.Wait(0.4);
    }

    /// <summary>The cell that the ring is on; nothing while the keys are somewhere else.</summary>
    static Vector2Int? RingCell(PlayedGame game)
    {
        List<Element> elements = [];
        foreach (var root in game.Game.Host.Interface.Roots)
            root.CollectInChildren(elements);
        return
            elements.Find(static element => element.Name == "cell ring")
                is { ActiveInHierarchy: true } ring
            ? GridService.CellSeenAt(
                Builder,
                BoardCamera.ScreenToWorld(Builder, ring.ScreenRect.Center)
            )
            : null;
    }
}
