using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Upgrades;
using Tormel.Game.Builder.Worlds;
using Tormel.Game.Ui.Modals;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>The end of a board, and of a world.</summary>
public sealed class WonderTests
{
    static BrisquellContext Builder => OpenBoard.Builder;
    static IStore Store => Host.Current.Store;

    static BeaconOrderComponent Order =>
        BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)!.beaconOrder;

    /// <summary>All clouds are gone, the wonder was admired and asks for things.</summary>
    static OpenBoard AskingForThings(int board)
    {
        var open = new OpenBoard(board: board);
        foreach (var area in Builder.GetGroup(BrisquellMatcher.LockedArea))
            area.isDestroyed = true;
        Builder.ReplaceLockedAreaMap([]);
        Assert.True(open.Hand.PlayUntil(() => Order.Status == OrderStatus.Active, 20));
        foreach (var thing in OpenBoard.Things())
            if (thing.objectId.Value != Builder.loadedBoard.Value.Quest!.TargetId)
                thing.LeaveBoard(Builder);
        open.Game.Player.Wait(2);
        return open;
    }

    [Fact]
    public void The_wonder_counts_what_stands_beside_it_and_opens_the_way()
    {
        using var board = AskingForThings(0);
        var quest = Builder.loadedBoard.Value.Quest!;
        var key = Builder.loadedBoard.Value.SaveKey;
        Assert.Empty(Order.CompletedIds);
        var place = 0;
        foreach (var id in quest.Order)
        {
            Assert.Equal(OrderStatus.Active, Order.Status);
            // More of one thing than is asked for doesn't stand for another.
            OpenBoard.Put(id, place, 0);
            board.Game.Step(3);
            Assert.Equal(++place, Order.CompletedIds.Count);
        }
        Assert.Equal(OrderStatus.Completed, Order.Status);

        Assert.True(board.Hand.PlayUntil(() => Order.Status == OrderStatus.Collected, 5));
        board.Game.Player.Wait(2);
        Assert.Contains("\"Status\":3", Store.GetString(key + ".QuestOrder"));
        Assert.True(ModalService.Instance.HasModal<WorldMainScreenView>());
        Assert.True(
            board.Hand.PlayUntil(
                () => Builder.hasLoadedBoard && Builder.loadedBoard.Value.SaveKey != key,
                20
            )
        );
    }

    [Fact]
    public void A_new_world_begins_with_nothing_but_gems_and_stays_after_a_crash()
    {
        using var board = AskingForThings(2);
        var first = Configs.BrisquellWorld.Worlds[0];
        OpenBoard.Coins = 5000;
        Builder.SetCurrency(BrisquellCurrencyType.HardCurrency, 77);
        Builder.ReplacePlayerLevel(20);
        foreach (var upgrade in Builder.GetGroup(BrisquellMatcher.UpgradeType).GetEntities())
            UpgradesService.SetLevel(OpenBoard.Contexts, upgrade, 2);
        Builder.CreateEntity().isRequestPrestige = true;
        board.Game.Player.Wait(1);

        board.Crash();
        Assert.Equal(1, Builder.selectedWorld.Value);
        Assert.Equal(Configs.BrisquellWorld.Worlds[1].Sequence[0], Builder.loadedBoard.Value);
        Assert.Equal(0, OpenBoard.Coins);
        Assert.Equal(77, Builder.GetCurrency(BrisquellCurrencyType.HardCurrency));
        Assert.Equal(1, Builder.playerLevel.Value);
        foreach (var upgrade in Builder.GetGroup(BrisquellMatcher.UpgradeType))
            Assert.Equal(
                upgrade.upgradeType.Value is UpgradeType.Bank or UpgradeType.Warehouse ? 0 : 2,
                upgrade.upgradeLevel.Value
            );
        foreach (var left in first.Sequence)
        {
            Assert.False(Store.Has(left.SaveKey));
            Assert.Equal(OrderStatus.Inactive, left.GetOrderStatus(OpenBoard.Contexts));
        }
    }
}
