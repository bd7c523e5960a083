using Tormel.Engine.Interface;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Deleting;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Tutorial;
using Xunit;

namespace Tormel.Tests.Builder;

public sealed class BoardOpenersTests
{
    static bool IsOpen => ModalService.Instance.HasModal<ObjectDeletionTutorialPopup>();

    [Fact]
    public void What_opens_by_itself_waits_until_the_player_looks_at_the_board_with_empty_hands()
    {
        using var board = new OpenBoard(level: 4);
        var player = board.Game.Player;
        var thing = OpenBoard.Things().First();
        OpenBoard.Fill(butFor: 3);
        thing.isInputSelected = true;
        OpenBoard.Builder.ReplacePlayerLevel(5);
        player.Wait(1);
        Assert.False(IsOpen);
        StoreNavigation.Open(OpenBoard.Contexts, StoreUiTab.Boosts);
        thing.isInputSelected = false;
        player.Wait(1);
        Assert.False(IsOpen);

        board.Return(TimeSpan.Zero);
        Assert.True(player.WaitFor(() => IsOpen, 3));
        board.Return(TimeSpan.Zero);
        player.Wait(2);
        Assert.False(IsOpen);
    }

    [Fact]
    public void News_of_an_island_come_once_the_clouds_on_the_way_have_passed()
    {
        using var board = new OpenBoard();
        var next = Configs.BrisquellWorld.Worlds[0].Sequence[1];
        OpenBoard.Builder.ReplaceSelectedBoard(next.SaveKey, BoardType.World);
        BoardService.LoadSelectedBoardWithClouds(OpenBoard.Builder);
        Assert.True(
            board.Game.Player.WaitFor(static () => ModalService.Instance.HasModal<BoardNewsPopup>())
        );
        List<Element> seen = [];
        foreach (var root in board.Game.Game.Host.Interface.Roots)
            root.CollectInChildren(seen);
        Assert.DoesNotContain(seen, static element => element.Name == "cloud sweep");
    }
}
