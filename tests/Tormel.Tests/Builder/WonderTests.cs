using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Camps;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Deleting;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Upgrades;
using Tormel.Game.Builder.Worlds;
using Tormel.Scenes.Builder;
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
    static OpenBoard AskingForThings(int world, int board)
    {
        var open = new OpenBoard(world, board);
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
        // This one asks for two of a kind.
        using var board = AskingForThings(1, 1);
        var (loaded, wanted) = (Builder.loadedBoard.Value, Builder.loadedBoard.Value.Quest!.Order);
        Assert.Empty(Order.CompletedIds);
        var kinds = wanted.Distinct().ToArray();
        Assert.Equal(wanted.Count - 1, kinds.Length);
        foreach (var (i, id) in kinds.Append("wood-1").Index())
            OpenBoard.Put(id, i, 0);
        board.Game.Step(3);
        Assert.Equal(kinds, Order.CompletedIds);
        board.Game.Player.Wait(0.2);
        Assert.NotNull(board.Game.Player.FindText($"Wishes {kinds.Length}/{wanted.Count}"));
        // On the board as many carry a tick, whatever else is like them.
        HashSet<BrisquellEntity> wished = [];
        OpenBoard.Put(kinds[0], 0, 2);
        BeaconOrderService.CollectWished(OpenBoard.Contexts, wished);
        Assert.Equal(kinds.Order(), wished.Select(static thing => thing.objectId.Value).Order());
        Assert.Equal(OrderStatus.Active, Order.Status);
        OpenBoard.Put(wanted.GroupBy(id => id).Single(same => same.Count() == 2).Key, 0, 1);
        board.Game.Step(3);
        Assert.Equal(OrderStatus.Completed, Order.Status);

        Assert.True(board.Game.Player.Press("Next island"));
        board.Game.Player.Wait(1.2);
        Assert.Contains("\"Status\":3", Store.GetString(loaded.QuestOrderSaveKey));
        Assert.Equal("""{"Level":0}""", Store.GetString(loaded.CampLevelSaveKey));
        Assert.False(ModalService.Instance.HasModal<WorldMainScreenView>());
        board.Game.Player.Wait(0.5);
        Assert.True(ModalService.Instance.HasModal<WorldMainScreenView>());
        var next = Configs.BrisquellWorld.Worlds[1].Sequence[2];
        Assert.True(
            board.Hand.PlayUntil(
                () => Builder.hasLoadedBoard && Builder.loadedBoard.Value == next,
                20
            )
        );
    }

    /// <summary>Three of them would go together, and be nothing that it asks for.</summary>
    [Fact]
    public void Workers_leave_it_what_it_has_ticked()
    {
        using var board = AskingForThings(0, 0);
        OpenBoard.Put("home-3", 5, 0).ReplaceWorkerLevel(2);
        for (var x = 0; x < 6; x++)
            OpenBoard.Put("wood-3", x, 1);
        OpenBoard.Put("stone-1", 0, 2);
        OpenBoard.Put("stone-1", 1, 2);
        board.Game.Step(3);
        Assert.Equal(["wood-3", "home-3"], Order.CompletedIds);
        Helpers.Named("activate_workers").Grant();
        for (var i = 0; i < 30; i++)
        {
            board.Game.Player.Wait(1);
            Assert.Equal(["wood-3", "home-3"], Order.CompletedIds);
        }
        // The others are theirs.
        Assert.Single(OpenBoard.Things("wood-4"));
        Assert.Single(OpenBoard.Things("stone-1"));
    }

    /// <summary>It speaks up for a while, and for as long as the player wants who asks it.</summary>
    [Fact]
    public void The_way_on_stays_open_behind_a_popup()
    {
        using var board = AskingForThings(0, 0);
        foreach (var (i, id) in Builder.loadedBoard.Value.Quest!.Order.Index())
            OpenBoard.Put(id, i, 0);
        board.Game.Step(3);
        Builder.Open<ObjectDeletionTutorialPopup>();
        board.Game.Player.Wait(12);
        Assert.True(board.Game.Player.Press("Got it"));
        board.Game.Player.Wait(1);
        Assert.True(board.Game.Player.Press("Next island", 0));
    }

    [Fact]
    public void Escape_closes_its_wishes_and_stays_on_the_island()
    {
        using var board = AskingForThings(0, 0);
        var wonder = BeaconOrderService.FindWonder(OpenBoard.Contexts)!;
        var wishes = (BoardPanel)wonder.contextUi.Value;
        wishes.Collapse();
        OpenBoard.Put(Builder.loadedBoard.Value.Quest!.Order[0], 0, 0);
        Assert.True(board.Game.Player.WaitFor(() => wishes.IsExpanded, 1));
        Assert.True(board.Game.Player.WaitFor(() => !wishes.IsExpanded, 12));
        Assert.True(board.Game.Player.Press("Wonder"));
        board.Game.Player.Wait(15);
        Assert.True(wishes.IsExpanded);
        board.Game.Player.Strike(Key.Escape);
        board.Game.Player.Wait(1);
        Assert.False(wishes.IsExpanded);
        Assert.True(BuilderPlayer.IsOnBoard);
    }

    [Fact]
    public void The_last_one_of_all_promises_no_other_island()
    {
        using var board = AskingForThings(1, 2);
        foreach (var (i, id) in Builder.loadedBoard.Value.Quest!.Order.Index())
            OpenBoard.Put(id, i % 6, i / 6);
        Assert.True(board.Game.Player.WaitFor(static () => Order.Status == OrderStatus.Completed));
        Assert.True(board.Game.Player.Press("Wonderful!"));
        board.Game.Player.Wait(5);
        Assert.Equal(OrderStatus.Collected, Order.Status);
        Assert.True(OpenBoard.Contexts.Allows(InputState.Stacks));
        Assert.NotNull(CampService.CampOf(OpenBoard.Contexts, Builder.loadedBoard.Value));
    }

    [Fact]
    public void A_wonder_that_is_left_before_it_is_admired_pays_later_and_once()
    {
        using var board = new OpenBoard(0, 1, 9);
        board.Game.Player.Wait(1);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        var home = Builder.loadedBoard.Value;
        OpenBoard.Coins = 0;
        foreach (var area in Builder.GetGroup(BrisquellMatcher.LockedArea))
            area.isDestroyed = true;
        Builder.ReplaceLockedAreaMap([]);
        board.Game.Player.Wait(1);
        Go(Configs.BrisquellWorld.Worlds[0].Sequence[0]);
        // Houses earn a little besides.
        var reward = (int)home.Quest!.Reward.AsBigInt();
        Assert.InRange(OpenBoard.Coins, 0, reward / 2);
        Go(home);
        Assert.True(board.Hand.PlayUntil(() => Order.Status == OrderStatus.Active, 20));
        Assert.InRange(OpenBoard.Coins, reward, reward * 3 / 2);

        void Go(BoardMapData next)
        {
            Builder.ReplaceSelectedBoard(next.SaveKey, BoardType.World);
            BoardService.LoadSelectedBoardWithClouds(Builder);
            board.Game.Player.Wait(6);
            if (next != home)
                board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        }
    }

    /// <summary>Below and above the level of the puzzle that opens the next world.</summary>
    [Theory]
    [InlineData("0,80")]
    [InlineData("0,40")]
    public void Whoever_stays_at_the_end_of_a_world_plays_on(string levels)
    {
        using var board = new OpenBoard(
            0,
            2,
            remoteValues: $$"""{"TormelBrisquell_WorldUnlockLevels": "{{levels}}"}"""
        );
        OpenBoard.Coins = 5000;
        var order = Builder.loadedBoard.Value.QuestOrderSaveKey;
        Builder
            .GetEntityWithBeaconOrder(order)!
            .ReplaceBeaconOrder(order, OrderStatus.Collected, []);
        Assert.True(board.Game.Player.WaitFor(IsOver));
        GoBack();
        Assert.True(BuilderPlayer.IsOnBoard);

        board.Return(TimeSpan.FromMinutes(1));
        board.Game.Player.Wait(5);
        Assert.True(BuilderPlayer.IsOnBoard);
        Assert.True(OpenBoard.Contexts.Allows(InputState.Stacks));
        Assert.Equal(0, Builder.selectedWorld.Value);
        Assert.True(OpenBoard.Coins >= 5000);

        Assert.True(board.Game.Player.Press("Map"));
        board.Game.Player.Wait(1);
        Assert.True(board.Game.Player.Press("Set sail"));
        board.Game.Player.Wait(1);
        Assert.True(IsOver());
        GoBack();
        Assert.True(BuilderPlayer.IsOnBoard);

        static bool IsOver() => ModalService.Instance.HasPopup<WorldCompletedPopup>();

        void GoBack()
        {
            board.Game.Player.Wait(1);
            board.Game.Game.Host.Keyboard.Press(Key.Escape);
            board.Game.Step();
            board.Game.Game.Host.Keyboard.Release(Key.Escape);
            board.Game.Player.Wait(1);
            Assert.False(ModalService.Instance.HasAnyModalUi);
        }
    }

    [Fact]
    public void Whoever_opens_the_journal_during_the_applause_can_read_it()
    {
        using var board = new OpenBoard(level: 8);
        var order = Builder.loadedBoard.Value.QuestOrderSaveKey;
        Builder
            .GetEntityWithBeaconOrder(order)!
            .ReplaceBeaconOrder(order, OrderStatus.Collected, []);
        Assert.True(
            board.Game.Player.WaitFor(static () => !OpenBoard.Contexts.Allows(InputState.Stacks))
        );
        Assert.True(board.Game.Player.Press("Journal"));
        board.Game.Player.Wait(3);
        Assert.False(ModalService.Instance.HasScreen<WorldMainScreenView>());
        ModalService.Instance.CloseAllScreens();
        board.Game.Player.Wait(1);
        Assert.True(ModalService.Instance.HasScreen<WorldMainScreenView>());
        // The way leads on, not past the map to the puzzle.
        board.Game.Player.Strike(Key.Escape);
        board.Game.Player.Wait(1);
        Assert.True(BuilderPlayer.IsOnBoard);
    }

    [Fact]
    public void A_new_world_begins_with_nothing_but_gems_and_stays_after_a_crash()
    {
        using var board = AskingForThings(0, 2);
        var first = Configs.BrisquellWorld.Worlds[0];
        foreach (var left in first.Sequence)
        {
            foreach (var key in KeysOf(left))
                Store.SetString(key, "{}");
            Builder
                .GetEntityWithBeaconOrder(left.QuestOrderSaveKey)!
                .ReplaceBeaconOrder(left.QuestOrderSaveKey, OrderStatus.Completed, ["home-1"]);
        }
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
            Assert.DoesNotContain(KeysOf(left), Store.Has);
            Assert.Equal(OrderStatus.Inactive, left.GetOrderStatus(OpenBoard.Contexts));
        }
    }

    static string[] KeysOf(BoardMapData board) =>
        [board.SaveKey, board.IdleSaveKey, board.TileImprovementsKey];
}
