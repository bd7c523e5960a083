using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Store;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>Workers, the duplicator and the others who help for a while.</summary>
public sealed class HelperTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Theory]
    [InlineData(5, 8)]
    [InlineData(3, 4)]
    public void The_post_office_lets_helpers_stay_longer(int seconds, int granted)
    {
        using var board = new OpenBoard();
        Builder.ReplaceBoostDurationMultiplier(1.5f);
        var helper = new Helper
        {
            Id = "test",
            SavedKey = "Test",
            Popup = "",
            Picture = "",
            Title = "",
            Text = static () => "",
            AdLocation = "",
            Price = 0,
            Seconds = seconds,
            IsOpen = static () => true,
        };
        helper.Grant();
        Assert.Equal(granted, helper.Boost.Total);
    }

    [Fact]
    public void Each_house_sends_out_its_workers()
    {
        using var board = new OpenBoard(level: 5);
        board.Clear();
        var home = OpenBoard.Put("home-3", 0, 0);
        board.Game.Step(2);
        home.ReplaceWorkerLevel(2);
        Builder.isDoubleWorker = true;
        Helpers.Named("activate_workers").Grant();
        board.Game.Player.Wait(0.2);
        Assert.Equal(8, Builder.GetEntitiesWithActivatedWorker(home.entityId.Value).Count);
        // It was the free one.
        Assert.False(Helpers.Named("activate_workers").IsFree());

        Helpers.Named("activate_workers").Boost.CountDown(1000);
        board.Game.Player.Wait(3);
        Assert.Empty(Builder.GetGroup(BrisquellMatcher.ActivatedWorker));
    }

    [Fact]
    public void Whoever_has_looked_at_a_helper_needs_no_reminder()
    {
        using var board = new OpenBoard(level: 6);
        var workers = Helpers.Named("activate_workers");
        workers.Offer("manual");
        board.Game.Player.Wait(1);
        ModalService.Instance.CloseAllPopups();
        board.Game.Player.Wait(0.5);
        var first = Configs.BrisquellRewardedVideos.ActivateWorkerOfferInitialFrequency;
        for (var i = 0; i < first; i++)
        {
            OpenBoard.At(0, 0)!.isEvolved = true;
            board.Game.Step(2);
        }
        board.Game.Player.Wait(1);
        Assert.Equal(1, workers.Offers);
    }

    [Fact]
    public void Full_steam_shortens_a_wait_once()
    {
        using var board = new OpenBoard(level: 10);
        board.Clear();
        OpenBoard.Put("home-4", 0, 0);
        board.Game.Step(3);
        Helpers.Named("idle_speedup").Grant();
        board.Game.Step(3);
        var interval = Wait();
        for (var visit = 0; visit < 3; visit++)
        {
            BrisquellService.Instance.Stop();
            board.Game.Player.Wait(0.5);
            board.Hand.Open();
            board.Game.Step(3);
        }
        Assert.InRange(Wait(), interval - 1, interval + 1);

        static long Wait()
        {
            var timer = OpenBoard.At(0, 0)!.idleTimer;
            return timer.NextCollectable - timer.Value;
        }
    }

    [Fact]
    public void Workers_share_the_work()
    {
        using var board = new OpenBoard(level: 5);
        board.Clear();
        OpenBoard.Put("home-2", 0, 0);
        board.Game.Step(2);
        OpenBoard.At(0, 0)!.ReplaceWorkerLevel(1);
        OpenBoard.Put("wood-1", 2, 1);
        var second = OpenBoard.Put("wood-1", 3, 1);
        OpenBoard.Put("wood-1", 4, 1);
        var crate = OpenBoard.PutCrate(5, -1, "stone-1", "grain-1", "light-1", "shell-1");
        Helpers.Named("activate_workers").Grant();
        board.Game.Step(3);
        Assert.Equal(
            [second.boardPosition.Value, crate.boardPosition.Value],
            Builder
                .GetGroup(BrisquellMatcher.ActivatedWorker)
                .GetEntities()
                .Select(static worker => worker.activatedWorker.TargetPosition)
        );
        var taps = new List<double>();
        var left = crate.stackSize.Value;
        for (var i = 0; i < 60 * 9; i++)
        {
            board.Game.Step();
            if (!crate.isEnabled || crate.stackSize.Value == left)
                continue;
            left = crate.stackSize.Value;
            taps.Add(Host.Current.Clock.UnscaledTime);
        }
        Assert.NotEmpty(taps);
        for (var i = 1; i < taps.Count; i++)
            Assert.True(taps[i] - taps[i - 1] >= 2.5);
        Assert.Single(OpenBoard.Things("wood-2"));
    }

    /// <summary>Things come out twice so quickly that nothing else would be worth the work if it never ended.</summary>
    [Fact]
    public void The_duplicator_needs_a_rest()
    {
        using var board = new OpenBoard(level: 8);
        var rest = Configs.BrisquellRewardedVideos.DuplicatorRest;
        Helpers.Named("duplicator").Grant();
        board.Game.Player.Wait(2);
        board.Return(TimeSpan.FromSeconds(rest / 2), crashes: true);
        Assert.False(CanBeCalled());
        board.Return(TimeSpan.FromSeconds(rest / 2));
        Assert.True(CanBeCalled());

        bool CanBeCalled()
        {
            board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
            Helpers.Named("duplicator").Offer("manual");
            board.Game.Player.Wait(1);
            Assert.False(Helpers.Named("duplicator").IsRunning);
            if (board.Game.Player.FindButton("Switch on") is not { } button)
            {
                Assert.NotNull(board.Game.Player.FindText(Helpers.Named("duplicator").BackIn));
                return false;
            }
            board.Game.Player.Tap(button);
            return board.Game.Player.WaitFor(static () => Helpers.Named("duplicator").IsRunning, 8);
        }
    }

    [Fact]
    public void Whoever_waits_for_a_helper_can_call_as_soon_as_it_is_back()
    {
        using var board = new OpenBoard(level: 11);
        var duplicator = Helpers.Named("duplicator");
        duplicator.Rest.Grant(3);
        duplicator.Offer("manual");
        board.Game.Player.Wait(1.5);
        Assert.Null(board.Game.Player.FindButton("Switch on"));
        board.Game.Player.Wait(3);
        Assert.NotNull(board.Game.Player.FindButton("Switch on"));
    }

    [Fact]
    public void The_duplicator_leaves_one_behind()
    {
        using var board = new OpenBoard(level: 6);
        board.Clear();
        var target = OpenBoard.Put("wood-1", 0, 0);
        OpenBoard.Put("wood-1", 3, 0);
        Helpers.Named("duplicator").Grant();
        board.Game.Step(2);
        board.Tap(target, wait: 1);
        Assert.Equal(3, OpenBoard.Things("wood-1").Sum(static thing => thing.stackSize.Value));
        Assert.Equal(1, Builder.duplicatorObjectCount.Value);
    }

    /// <summary>While the wonder has wishes, nobody learns anything.</summary>
    [Fact]
    public void Nobody_sells_experience_where_none_can_be_gained()
    {
        using var board = new OpenBoard(board: 2, level: 12);
        var learner = Helpers.Named("XpMultiplierChance");
        Assert.True(learner.CanBeCalled && IsInStore());
        learner.Grant();
        var order = BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)!;
        order.ReplaceBeaconOrder(order.beaconOrder.SaveKey, OrderStatus.Active, []);
        board.Game.Step(2);
        Assert.False(learner.CanBeCalled || IsInStore());
        // Nor does the one who is at work stay longer for it.
        learner.Offer("manual");
        board.Game.Player.Wait(1);
        Assert.NotNull(board.Game.Player.FindText("Quick learner"));
        Assert.Null(board.Game.Player.FindButton($"{learner.Price}"));

        bool IsInStore()
        {
            StoreNavigation.Open(OpenBoard.Contexts, StoreUiTab.Boosts);
            board.Game.Player.Wait(1);
            var isThere = board.Game.Player.FindText("25% chance of extra experience") != null;
            ModalService.Instance.CloseAllScreens();
            board.Game.Player.Wait(1);
            return isThere;
        }
    }

    [Fact]
    public void Nobody_sells_better_crates_where_all_are_as_good_as_they_get()
    {
        using var board = new OpenBoard(board: 1, level: 8);
        board.Hand.GoToEvent(Configs.BrisquellEvents.TimedEvents[0].Events[0].Board);
        var harvest = Helpers.Named("HigherLevelResourceSpawnChance");
        Assert.True(harvest.CanBeCalled);
        Builder.ReplacePlayerEventPoints(500);
        board.Game.Step(2);
        Assert.False(harvest.CanBeCalled);
    }
}
