using Tormel.Engine.Input;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Store;
using Tormel.Scenes.Builder;
using Xunit;

namespace Tormel.Tests.Builder;

public sealed class PortraitTests
{
    [Fact]
    public void Portraits_wait_until_the_player_is_back_at_the_board()
    {
        using var board = new OpenBoard();
        var modals = ModalService.Instance;
        StoreNavigation.Open(OpenBoard.Contexts, StoreUiTab.Boosts);
        board.Game.Player.Wait(1);
        foreach (var id in (string[])["wood-3", "stone-3"])
            OpenBoard.Builder.CreateEntity().AddNewDiscovery(id);
        board.Game.Player.Wait(3);
        Assert.False(modals.HasModal<DiscoveryPopup>());
        // Who leaves or closes the game in between sees them next time.
        board.Crash();
        modals = ModalService.Instance;
        foreach (var id in (string[])["wood-3", "stone-3"])
        {
            Assert.True(board.Game.Player.WaitFor(() => modals.HasModal<DiscoveryPopup>()));
            Assert.Equal(
                id,
                modals.GetTopModalEntity!.linkedBrisquellEntity.Value.visualAsset.Value
            );
            modals.CloseModal<DiscoveryPopup>();
            board.Game.Player.Wait(0.1);
        }
    }

    [Fact]
    public void Escape_leads_back_to_the_board_and_not_into_the_journal()
    {
        using var board = new OpenBoard();
        OpenBoard.Builder.CreateEntity().AddNewDiscovery("wood-3");
        var modals = ModalService.Instance;
        Assert.True(board.Game.Player.WaitFor(() => modals.HasModal<DiscoveryPopup>()));
        board.Game.Player.Wait(1.5);
        board.Game.Player.Strike(Key.Escape);
        board.Game.Player.Wait(1);
        Assert.False(modals.HasAnyModalUi);
        Assert.True(BuilderPlayer.IsOnBoard);
    }
}
