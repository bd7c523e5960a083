using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Deleting;
using Tormel.Game.Builder.Store;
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
}
