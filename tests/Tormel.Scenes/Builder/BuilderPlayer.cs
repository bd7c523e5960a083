using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Orders;

namespace Tormel.Scenes.Builder;

/// <summary>
/// Plays the builder as somebody does who has understood it: opens crates, fills stacks, lifts clouds, serves traders and
/// gives the wonder what it asks for. It taps things where they stand and presses the buttons that it sees.
/// </summary>
public sealed partial class BuilderPlayer(Host host, Player hand)
{
    /// <summary>Seconds from one tap to the next.</summary>
    public double TapTime { get; init; } = 0.35;

    /// <summary>Seconds for which they look at each popup before they answer it.</summary>
    public double ReadTime { get; init; }

    /// <summary>A helper whom they ask again whenever they can.</summary>
    public string? Favourite { get; init; }

    /// <summary>Between these heights of the screen nothing lies over the board.</summary>
    const float Lowest = 290;
    const float Highest = 1640;

    static readonly string[] seenOnce =
    [
        "DoubleWorker.OfferSeen",
        "PermanentWorkerPopupShown",
        "TicketPopupFirstTimeSeen",
        "TicketOneTimeOfferSeen",
        "ThirtyDaysHardCurrencyPack.Seen",
        "ObjectDeletionTutorialSeen",
    ];

    readonly List<UiButtonBase> buttons = [];

    static Contexts Contexts => Contexts.sharedInstance;
    static BrisquellContext Builder => Contexts.brisquell;

    /// <summary>Taps and presses so far.</summary>
    public int Actions { get; private set; }

    /// <summary>Taps for which there was nothing to do but wait.</summary>
    public int Waits { get; private set; }

    public static bool IsOnBoard => BrisquellService.Instance.IsOpen && Builder.hasLoadedBoard;

    /// <summary>Makes the running game's player one who has come to this board.</summary>
    public static void Settle(int world, int board, int level)
    {
        var store = Host.Current.Store;
        store.SetString("PlayerData", $$"""{"Level":{{level}},"Xp":0}""");
        store.SetInt("WorldIndex", world);
        store.SetInt("LastBoardIndex", board);
        store.SetString("BoardIndex", Configs.BrisquellWorld.Worlds[world].Sequence[board].SaveKey);
    }

    /// <summary>Nothing is new to the player: no lesson and no offer comes between.</summary>
    public static void Know()
    {
        foreach (var popup in Configs.Brisquell.TutorialPopups)
            Host.Current.Store.SetInt(popup.Key, 1);
        foreach (var seen in seenOnce)
            Host.Current.Store.SetInt(seen, 1);
    }

    /// <summary>Goes to the board of an event, whether or not it is its time.</summary>
    public void GoToEvent(BoardMapData board)
    {
        Builder.ReplaceSelectedBoard(board.SaveKey, BoardType.Event);
        Builder.CreateEntity().isRequestBoardLoad = true;
        hand.WaitFor(() => Builder.hasLoadedBoard && Builder.loadedBoard.Type == BoardType.Event);
    }

    /// <summary>Goes in and looks around.</summary>
    public void Enter()
    {
        Open();
        hand.Wait(1);
    }

    /// <summary>Goes in, until the board is there.</summary>
    public void Open()
    {
        Builder.CreateEntity().isBrisquellOpenGameRequest = true;
        hand.WaitFor(static () => IsOnBoard, 10);
    }

    /// <summary>One thing that a player would do now. False when there is nothing but to wait.</summary>
    public bool Act()
    {
        Actions++;
        if (ReadTime > 0 && ModalService.Instance.HasAnyModalUi)
            hand.Wait(ReadTime);
        var hasActed =
            PressButton()
            || IsOnBoard && !Builder.isPrestigeUiUpdateBlocker && (AskFavourite() || Play());
        if (!hasActed)
            Waits++;
        hand.Wait(hasActed ? TapTime : 1);
        return hasActed;
    }

    /// <summary>Plays until something holds; false when it doesn't within so many taps.</summary>
    public bool PlayUntil(Func<bool> condition, int most)
    {
        for (var i = 0; i < most; i++)
        {
            if (condition())
                return true;
            Act();
        }
        return condition();
    }

    /// <summary>The yellow button of whatever is open; where it can't be pressed, the way out.</summary>
    bool PressButton()
    {
        if (!ModalService.Instance.HasAnyModalUi && !Contexts.brisquellTutorial.hasCurrentState)
            return false;
        buttons.Clear();
        var ui = host.Interface;
        foreach (var root in ui.Roots)
            root.CollectInChildren(buttons);
        foreach (var button in buttons)
        {
            if (button.Style != UiButtonStyle.Sun || !button.RespondsToInteraction)
                continue;
            var middle = button.ScreenRect.Center;
            if (ui.Find(middle) is not { } hit || !button.Holds(hit))
                continue;
            hand.Tap(middle);
            return true;
        }
        return hand.GoOn();
    }

    bool AskFavourite()
    {
        if (Favourite == null || Builder.loadedBoard.IsEvent)
            return false;
        var helper = Helpers.Named(Favourite);
        if (helper.IsRunning || !helper.CanBeCalled)
            return false;
        helper.Offer("manual");
        return true;
    }

    bool Play() =>
        FinishWonder()
        || LiftCloud()
        || Trade()
        || Merge()
        || Improve()
        || BuyRaft()
        || Shop()
        || Unpack()
        || BuyCrate()
        || ThrowAway();

    static bool Allows(InputState kind) => Contexts.Allows(kind);

    static BeaconOrderComponent? Order =>
        BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder)?.beaconOrder;

    static bool FinishWonder()
    {
        if (Order is not { Status: OrderStatus.Completed } order)
            return false;
        Builder
            .GetEntityWithBeaconOrder(order.SaveKey)!
            .ReplaceBeaconOrder(order.SaveKey, OrderStatus.Collected, order.CompletedIds);
        return true;
    }

    bool LiftCloud()
    {
        if (!Allows(InputState.UnlockButton))
            return false;
        foreach (var area in Builder.GetGroup(BrisquellMatcher.LockedArea))
            if (LockedAreaOpening.CanOpen(Contexts, area))
                return Tap(area);
        return false;
    }

    static bool Trade()
    {
        if (!Allows(InputState.Stacks))
            return false;
        foreach (var trader in Builder.GetGroup(BrisquellMatcher.TraderRequest))
        {
            var trades = trader.traderRequest.Value.Trades;
            for (var i = 0; i < trades.Count; i++)
                if (
                    !trader.isObscured
                    && trades[i].Progress < trades[i].Amount
                    && !IsWanted(trades[i].ObjectId)
                    && GridService.TryGetFurthestEntityWithObjectId(
                        Builder,
                        trades[i].ObjectId,
                        trader.boardPosition.Value,
                        out _
                    )
                )
                {
                    trader.AddRequestTraderExchange(i);
                    return true;
                }
        }
        return false;
    }

    /// <summary>The best things first: they are the rarest.</summary>
    bool Merge()
    {
        if (!Allows(InputState.Stacks))
            return false;
        BrisquellEntity? best = null;
        var level = -1;
        foreach (var thing in Things())
        {
            var id = thing.objectId.Value;
            var its = Builder.configMap.BoardObjectConfigs[id].Level * 10 + thing.stackSize.Value;
            if (
                its <= level
                || thing.isFlying
                || thing.hasDupe
                || !GridService.CanBoardObjectEvolve(Builder, thing)
                || GridService.IsBoardObjectAtMaxStacks(Builder, thing)
                || IsKept(id)
                || !GridService.TryGetFurthestEntityWithObjectId(
                    Builder,
                    id,
                    thing.boardPosition.Value,
                    out _
                )
            )
                continue;
            (best, level) = (thing, its);
        }
        return best != null && Tap(best);
    }

    /// <summary>A better building, when enough is left for crates.</summary>
    static bool Improve()
    {
        foreach (var building in Builder.GetGroup(BrisquellMatcher.IdleTimer))
        {
            var config = Builder.idleMap.Value[building.objectId.Value];
            var level = building.idleTimer.Level;
            if (
                building is { isObscured: true } or { hasDupe: true }
                || config.IsLastLevel(level)
                || !Builder.CanAfford(
                    BrisquellCurrencyType.SoftCurrency,
                    config.GetLevel(level).GetCost(Contexts) + 60
                )
            )
                continue;
            building.isRequestIdleUpgrade = true;
            return true;
        }
        return false;
    }

    /// <summary>More land, when enough is left for crates.</summary>
    static bool BuyRaft()
    {
        foreach (var water in Builder.GetGroup(BrisquellMatcher.PlatformBuildable))
        {
            if (
                water is not { hasUpgradeCost: true, hasContextUi: true }
                || !Builder.CanAfford(water.upgradeCost.Type, water.upgradeCost.Value + 60)
            )
                continue;
            water.isRequestPlatformBuild = true;
            return true;
        }
        return false;
    }

    /// <summary>Only when the board is full and nothing goes together any more.</summary>
    static bool ThrowAway()
    {
        if (
            GridService.IsAnyTileEmpty(Builder)
            || Builder.playerLevel.Value < Configs.Brisquell.ObjectDeletionUnlockLevel
        )
            return false;
        var worst = Things()
            .Where(static thing => thing is { isDeletable: true, isFlying: false })
            .Where(static thing => !IsWanted(thing.objectId.Value))
            .MinBy(static thing =>
                Builder.configMap.BoardObjectConfigs[thing.objectId.Value].Level
            );
        if (worst == null)
            return false;
        worst.isRequestedBoardObjectDeletion = true;
        return true;
    }

    /// <summary>Taps it where it is on the screen. A panel that lies over it goes with the first tap.</summary>
    bool Tap(BrisquellEntity entity)
    {
        if (entity.isSpawnButton)
        {
            hand.Tap(SpawnButton.Area.Center);
            return true;
        }
        var point = PointOf(entity);
        if (point.Y is < Lowest or > Highest)
        {
            host.Pointer.Move(new(Screen.ColumnWidth / 2, Screen.ColumnHeight / 2));
            host.Pointer.Turn(point.Y < Lowest ? -1 : 1);
            hand.Wait(0.05);
            // A crate's time can run out meanwhile.
            if (!entity.hasBrisquellPosition3)
                return true;
            point = PointOf(entity);
        }
        hand.Tap(point);
        return true;
    }
}
