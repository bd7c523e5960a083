using Tormel.Engine;
using Tormel.Game.Builder.Away;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Stamina;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Tickets;
using Tormel.Game.Builder.Workers;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Ui.Modals;

namespace Tormel.Scenes.Builder;

/// <summary>The builder's store, its offers and its helpers.</summary>
static class OfferScenes
{
    const int PuzzleLevel = 50;
    const int BuilderLevel = 12;

    static readonly string[] offersSeen =
    [
        "DoubleWorker.OfferSeen",
        "PermanentWorkerPopupShown",
        "TicketPopupFirstTimeSeen",
        "TicketOneTimeOfferSeen",
        "ThirtyDaysHardCurrencyPack.Seen",
    ];

    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    [Shown]
    public static IEnumerable<Preview> List =>
        [
            Store("boosts", StoreUiTab.Boosts),
            Store("upgrades", StoreUiTab.Upgrades),
            Store("offers", StoreUiTab.Offers),
            Popup(
                "away",
                static () => AwayPay.Owed.Value = new("1150", 430),
                OfflineEarningsPopup.Asset
            ),
            Popup("gems-short", NotEnoughCashPopup.Asset),
            Popup("store-offer", StoreOfferPopup.Asset),
            Popup("double-worker", DoubleWorkerOfferPopup.Asset),
            Popup("permanent-worker", PermanentWorkerPopup.Asset),
            Popup("tickets-free", FreeSkipTicketsPopup.Asset),
            Popup("tickets-offer", TicketOneTimeOfferPopup.Asset),
            Popup("month-offer", HardCurrencyPackOfferPopup.Asset),
            Popup("month", StartMonth, HardCurrencyPackOfferClaimedPopup.Asset),
            Popup(
                "stamina",
                static () => Builder.SetCurrency(BrisquellCurrencyType.Stamina, 34),
                StaminaRefillPopup.Asset
            ),
            Popup("copies-done", DuplicatorBoostEndResultPopup.Asset),
            Popup("helpers", HelpersPopup.Asset),
            Scene("ticket-question", static () =>
                Builder
                    .CreateGamePopup(ConsumeTicketConfirmationPopup.Asset)
                    .AddTicketConfirmationPopupCallback(static _ => { })
            ),
            Scene("workers", static () => Helpers.Named("activate_workers").Offer("manual")),
            Scene("duplicator", static () => Helpers.Named("duplicator").Offer("manual")),
            Scene("steam", static () =>
            {
                Helpers.Named("idle_speedup").Grant();
                Helpers.Named("idle_speedup").Offer("manual");
            }),
            Scene("at-work", static () => Helpers.Named("activate_workers").Grant()),
            Scene("coins", static () => Helpers.Named("Coin").Offer("manual")),
        ];

    static Preview Store(string name, StoreUiTab tab) =>
        Scene("store-" + name, () => StoreNavigation.Open(Contexts.sharedInstance, tab));

    static Preview Popup(string name, string asset) => Popup(name, static () => { }, asset);

    static Preview Popup(string name, Action prepare, string asset) => Scene(name, () =>
        {
            prepare();
            Builder.CreateGamePopup(asset);
        });

    static void StartMonth()
    {
        MonthPack.Begin();
        Host.Current.Clock.SetUtcNow(Host.Current.Clock.UtcNow.AddDays(4.2));
    }

    static Preview Scene(string name, Action open) =>
        new("builder-offers/" + name, PuzzleLevel, player =>
        {
            player.WaitForLevel();
            BuilderPlayer.Settle(0, 1, BuilderLevel);
            foreach (var seen in offersSeen)
                Host.Current.Store.SetInt(seen, 1);
            CurrencyService.AddGoldCurrency(640);
            new BuilderPlayer(Host.Current, player).Enter();
            Builder.SetCurrency(BrisquellCurrencyType.SoftCurrency, 2400);
            Builder.SetCurrency(BrisquellCurrencyType.HardCurrency, 46);
            player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi, 5);
            open();
            player.Wait(2);
        });
}
