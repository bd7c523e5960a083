/*
 * Builds previews of the builder's store, popups, helpers, camps, event and experts. Store and
 * Popup only choose a name and an opening action; both end in Scene, which makes the Preview and
 * puts the same preparation before the action. Reading List therefore opens nothing: the actions
 * are delegates that run once a preview is played. They work on the shared contexts and on the
 * clock and store of Host.Current, so their steps depend on order: values are set first, and the
 * popup or screen is opened after them.
 */
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Builder.Away;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Camps;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Events;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Stamina;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Tickets;
using Tormel.Game.Builder.Time;
using Tormel.Game.Builder.Workers;

namespace Tormel.Scenes.Builder;

/// <summary>The builder's store, its offers and its helpers.</summary>
static class OfferScenes
{
    const int PuzzleLevel = 50;
    const int BuilderLevel = 12;

    /// <summary>
    /// Read anew on each access, so an action works with the context that is current when it runs,
    /// not when the list was built.
    /// </summary>
    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    [Shown]
    public static IEnumerable<Preview> List =>
        [
            Store("boosts", StoreUiTab.Boosts),
            Store("upgrades", StoreUiTab.Upgrades),
            Store("offers", StoreUiTab.Offers),
            Popup<OfflineEarningsPopup>("away", static () => AwayPay.Owed.Value = new("1150", 430)),
            Popup<NotEnoughCashPopup>("gems-short"),
            Popup<StoreOfferPopup>("store-offer"),
            Popup<DoubleWorkerOfferPopup>("double-worker"),
            Popup<PermanentWorkerPopup>("permanent-worker"),
            Popup<FreeSkipTicketsPopup>("tickets-free"),
            Popup<TicketOneTimeOfferPopup>("tickets-offer"),
            Popup<HardCurrencyPackOfferPopup>("month-offer"),
            Popup<HardCurrencyPackOfferClaimedPopup>("month", StartMonth),
            Popup<StaminaRefillPopup>("stamina", static () =>
                Builder.SetCurrency(BrisquellCurrencyType.Stamina, 34)
            ),
            Popup<DuplicatorBoostEndResultPopup>("copies-done", static () =>
                Builder.ReplaceDuplicatorObjectCount(14)
            ),
            Popup<HelpersPopup>("helpers"),
            Scene("ticket-question", static () =>
            {
                // The balance is set before the question opens. The callback does nothing, so an
                // answer has no further effect from this scene.
                Builder.SetCurrency(BrisquellCurrencyType.Ticket, 3);
                Builder
                    .Open<ConsumeTicketConfirmationPopup>()
                    .AddTicketConfirmationPopupCallback(static _ => { });
            }),
            Scene("workers", static () => Helpers.Named("activate_workers").Offer("manual")),
            Scene("duplicator", static () => Helpers.Named("duplicator").Offer("manual")),
            Scene("duplicator-rests", static () =>
            {
                // Granted and counted down before the offer opens, so the offer meets a helper
                // that has already been used, unlike the plain duplicator scene.
                Helpers.Named("duplicator").Grant();
                Helpers.Named("duplicator").Boost.CountDown(1000);
                Helpers.Named("duplicator").Offer("manual");
            }),
            Scene("steam", static () =>
            {
                Helpers.Named("idle_speedup").Grant();
                Helpers.Named("idle_speedup").Offer("manual");
            }),
            Scene("at-work", static () => Helpers.Named("activate_workers").Grant()),
            Scene("camps", static () => OpenCamps(0, 4000)),
            Scene("camps-waiting", static () => OpenCamps(2, 60)),
            Scene("event", static () => ShowEvent(hours: 0, points: 0)),
            Scene("event-open", static () => ShowEvent(hours: 13, points: 140)),
            Scene("event-board", static () =>
            {
                // The same 13 hours as in the open event scene. The board is selected before a new
                // entity requests the load, so that the request finds the event's board and not
                // the previous one.
                Host.Current.Clock.SetUtcNow(Host.Current.Clock.UtcNow.AddHours(13));
                Builder.ReplaceSelectedBoard(Builder.timedEvent.Value, BoardType.Event);
                Builder.CreateEntity().isRequestBoardLoad = true;
                Builder.ReplacePlayerEventPoints(9);
            }),
            Scene("event-prize", static () => Builder.ReplacePlayerEventPoints(20)),
            Scene("event-over", static () =>
            {
                // Nothing is opened here. Both changes only alter what the game finds, and
                // whatever it shows in answer has to appear during the wait at the end of Scene.
                Host.Current.Store.SetString(Builder.timedEvent.Value, "");
                Host.Current.Clock.SetUtcNow(Host.Current.Clock.UtcNow.AddDays(5));
            }),
            Scene("experts", static () =>
            {
                // The experts must exist before the screen opens, or it would have none of these
                // to show.
                HireExperts();
                Builder.Open<ExpertsMainScreen>();
            }),
            Scene("experts-choice", static () =>
            {
                // Index 0 needs at least one expert, so hiring comes first.
                HireExperts();
                Builder.Open<ExpertAssignScreen>().AddSelectedExpertIndex(0);
            }),
            Scene("expert-new", static () =>
                ExpertService.Introduce(Contexts.sharedInstance, HireExperts())
            ),
            Scene("coins", static () => Helpers.Named("Coin").Offer("manual")),
        ];

    /// <summary>The first board is done, and its camp was emptied some seconds ago.</summary>
    static void OpenCamps(int level, int ago)
    {
        // The level is saved under the board's own key before the camp is created, so that
        // creation can find it. The menu opens last, when camp and collection time are both in
        // place.
        var contexts = Contexts.sharedInstance;
        var board = CampService.WorldOf(contexts).Sequence[0];
        SafeJson.Write(board.CampLevelSaveKey, new CampObjectSaveData(level));
        CampService.TryCreateCampObject(contexts, board, unlock: true);
        // Counts back from the game's present second: 4000 puts the last collection 1 h 6 min 40 s
        // ago, 60 puts it one minute ago.
        Builder.ReplaceBrisquellCampLastCollected((int)contexts.TotalSeconds - ago);
        Builder.Open<CampMenuView>();
    }

    static void ShowEvent(int hours, int points)
    {
        // Moves the clock before the popup opens; 0 hours leaves it where it is.
        Host.Current.Clock.SetUtcNow(Host.Current.Clock.UtcNow.AddHours(hours));
        // Replacing takes the whole component, so the name and the three times are passed back
        // unchanged and only the points are new.
        Builder.ReplaceTimedEvent(
            Builder.timedEvent.Value,
            Builder.timedEvent.TriggerTime,
            Builder.timedEvent.StartTime,
            Builder.timedEvent.EndTime,
            points
        );
        Builder.Open<TimedEventsProgressPopup>().AddVisualAsset(Builder.timedEvent.Value);
    }

    /// <summary>
    /// Five experts of three kinds: common and epic come twice, so the screens also have duplicates
    /// to show.
    /// </summary>
    static List<ExpertRoasterData> HireExperts() =>
        ExpertService.CreateExpertRoasterObject(
            Contexts.sharedInstance,
            ["expert-common", "expert-rare", "expert-epic", "expert-common", "expert-epic"]
        );

    static Preview Store(string name, StoreUiTab tab) =>
        Scene("store-" + name, () => StoreNavigation.Open(Contexts.sharedInstance, tab));

    static Preview Popup<T>(string name)
        where T : ModalStageView, new() => Popup<T>(name, static () => { });

    /// <summary>
    /// The preparation runs right before the popup opens, so the popup can read the prepared values
    /// while it is being built.
    /// </summary>
    static Preview Popup<T>(string name, Action prepare)
        where T : ModalStageView, new() => Scene(name, () =>
        {
            prepare();
            Builder.Open<T>();
        });

    /// <summary>
    /// Begins the month first and moves the clock afterwards, so that 3.2 days, or 76 h 48 min, lie
    /// between the start and the popup.
    /// </summary>
    static void StartMonth()
    {
        MonthPack.Begin();
        Host.Current.Clock.SetUtcNow(Host.Current.Clock.UtcNow.AddDays(3.2));
    }

    /// <summary>
    /// Brings the player to a settled builder before the action runs. The soft and hard currency
    /// are set after entering, so that nothing given on the way in changes the amounts shown.
    /// </summary>
    static Preview Scene(string name, Action open) =>
        new("builder-offers/" + name, PuzzleLevel, player =>
        {
            player.WaitForLevel();
            BuilderPlayer.Settle(0, 1, BuilderLevel);
            BuilderPlayer.Know();
            CurrencyService.AddGoldCurrency(640);
            new BuilderPlayer(Host.Current, player).Enter();
            Builder.SetCurrency(BrisquellCurrencyType.SoftCurrency, 2400);
            Builder.SetCurrency(BrisquellCurrencyType.HardCurrency, 46);
            // What the board has to say to somebody new.
            for (var i = 0; i < 4; i++)
            {
                // Each round waits and then passes at most one modal, so up to four are cleared,
                // also when they come one after another. A modal left open would lie over the
                // scene.
                player.Wait(1);
                if (ModalService.Instance.HasAnyModalUi)
                    player.GoOn();
            }
            open();
            // Leaves time for the opened thing to load and finish moving before the preview is
            // taken as ready.
            player.Wait(2);
        });
}
