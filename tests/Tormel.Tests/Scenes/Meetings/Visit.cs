using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Events;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Stage;
using Tormel.Tests.Builder;

namespace Tormel.Tests.Scenes.Meetings;

/// <summary>Two things happen in the builder one step apart, and then the player opens something else or leaves.</summary>
sealed class Visit : IDisposable
{
    const double TooLong = 8;
    const string NewThing = "wood-3";

    static readonly string[] ways = ["stay", "open", "leave", "close", "power cut", "tomorrow"];

    static readonly Happening[] happenings =
    [
        new("discovery", "DiscoveryPopup", static () =>
            DiscoveryService.TryDiscovery(OpenBoard.Contexts, NewThing)
        ),
        new("level", null, static () =>
            Builder.ReplacePlayerXp(
                Configs.Brisquell.GetXpRequiredToLevelUp(Builder.playerLevel.Value)
            )
        ),
        new("offer", "HelperPopup", new BrisquellBoosterOffersCheats().OfferCoinBooster),
        new("end of help", "DuplicatorBoostEndResultPopup", static () =>
            Helpers.Named("duplicator").Boost.CountDown(1000)
        ),
        new("prize", "TimedEventsRewardPopup", static () => Builder.ReplacePlayerEventPoints(130)),
        new("end of an event", "TimedEventsRecapPopup", static () =>
        {
            // Only who was there hears of it.
            Host.Current.Store.SetString(Builder.timedEvent.Value, "");
            new BrisquellTimedEventsCheats().EndNow();
        }),
        new("full board", null, static () => OpenBoard.Fill(0)),
        new("wonder", "WorldMainScreenView", static () =>
        {
            var order = BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)!;
            order.ReplaceBeaconOrder(order.beaconOrder.SaveKey, OrderStatus.Collected, []);
        }),
    ];

    readonly OpenBoard board = new(level: 8);
    readonly Purses purses = new();
    readonly SortedSet<string> met = [];
    readonly SortedSet<string> faults = [];
    double answeredAt;

    public static IEnumerable<(Happening First, Happening Second, string Way)> All =>
        from first in happenings.Index()
        from second in happenings[first.Index..]
        from way in ways
        select (first.Item, second, way);

    static BrisquellContext Builder => OpenBoard.Builder;

    Host Host => board.Game.Game.Host;

    /// <returns>What went wrong; nothing when all was well.</returns>
    public static string Play((Happening First, Happening Second, string Way) of)
    {
        using var visit = new Visit();
        visit.Play([of.First, of.Second], of.Way);
        return string.Join("; ", visit.faults);
    }

    void Play(Happening[] both, string way)
    {
        var known = Builder.discoveredObjects.Value;
        known.Remove(NewThing);
        Builder.ReplaceDiscoveredObjects(known);
        Helpers.Named("duplicator").Grant();
        Builder.ReplaceDuplicatorObjectCount(1);
        Live(3);
        purses.Open();
        foreach (var one in both.Distinct())
        {
            one.Begin();
            board.Game.Step();
        }
        Live(1);
        GoOn(way);
        Live(12);
        foreach (var one in both)
            if (one.Sign is { } sign && !met.Contains(sign))
                faults.Add($"{one} never came");
        if (!OpenBoard.Contexts.Allows(InputState.Stacks))
            faults.Add("the board takes no taps");
        faults.UnionWith(purses.Compare());
        Leave();
        Live(3);
        if (BlockInteraction.IsDisabled(OpenBoard.Contexts))
            faults.Add("the pile takes no taps");
    }

    void GoOn(string way)
    {
        if (way == "open")
            HudButtons.All.First(static button => button.Icon == "hammer").Open();
        else if (way == "leave")
        {
            Leave();
            board.Hand.Enter();
        }
        else if (way != "stay")
        {
            board.Return(TimeSpan.FromDays(way == "tomorrow" ? 1 : 0), crashes: way == "power cut");
            purses.Open();
        }
    }

    void Leave()
    {
        LoadingScreenService.ShowLoadingScreen(OpenBoard.Contexts, BrisquellService.Instance.Stop);
        board.Game.Player.Wait(4);
    }

    void Live(double seconds)
    {
        for (var end = Host.Clock.UnscaledTime + seconds; Host.Clock.UnscaledTime < end; )
        {
            board.Game.Step();
            if (Host.Clock.Frame % 10 != 0)
                continue;
            var open = PlayedGame
                .World.GetGroup(GameMatcher.ModalCategory)
                .Where(static modal => modal is { isDestroyed: false, hasView: true })
                .Select(static modal => (ModalStageView)modal.view.Value)
                .ToArray();
            met.UnionWith(open.Select(static view => view.GetType().Name));
            if (open.Length == 0 || Press(open))
                answeredAt = Host.Clock.UnscaledTime;
            else if (Host.Clock.UnscaledTime - answeredAt > TooLong)
                faults.Add($"{open[^1].GetType().Name} takes no answer");
        }
    }

    /// <summary>The plain answer. The way on from the map is its yellow button.</summary>
    bool Press(ModalStageView[] open)
    {
        var ready = board.Game.Player.FindButtons();
        var button = ready.Find(button => Array.Exists(open, view => view.PlainAnswer == button))
            ?? ready.Find(static button => button.Style == UiButtonStyle.Sun);
        if (button != null)
            board.Game.Player.Tap(button.ScreenRect.Center);
        return button != null;
    }

    public void Dispose() => board.Dispose();

    /// <param name="Sign">The view in which the player meets it.</param>
    internal sealed record Happening(string Name, string? Sign, Action Begin)
    {
        public override string ToString() => Name;
    }
}
