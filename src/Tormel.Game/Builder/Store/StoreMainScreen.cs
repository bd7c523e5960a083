using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Stage;
using Tormel.Game.Builder.Upgrades;
using CurrencyCounter = Tormel.Game.Builder.Stage.CurrencyCounter;

namespace Tormel.Game.Builder.Store;

/// <summary>Boosts for the board, upgrades that stay, helpers, and everything else that can be had.</summary>
[ViewAsset("StoreMainScreen")]
public sealed class StoreMainScreen : FullScreen
{
    readonly List<StoreUiTab> tabs = [];
    Pager pager = null!;

    protected override string Title => Localization.KeyBrisquellStoreMenuTitle;

    protected override void Build()
    {
        Contexts.brisquell.isBrisquellStoreSeen = StoreNavigation.Seen.Value = true;
        Tracking.Instance.TrackPopupFlow(PopupFlowType.ActiveWorker, "", "open_store");
        Above(
            Kit.Row(
                CurrencyCounter.Create(BrisquellCurrencyType.SoftCurrency, "coin", 10, null),
                CurrencyCounter.Create(BrisquellCurrencyType.HardCurrency, "gem", 1, null),
                CurrencyCounter.Create(BrisquellCurrencyType.Ticket, "ticket", 1, null)
            )
        );
        tabs.Clear();
        List<(string, string, Column)> pages = [];
        if (
            Contexts.brisquell is
            { hasTemporaryUpgradeConfigMap: true, temporaryUpgradeConfigMap.Value.Count: > 0 }
        )
            Page(StoreUiTab.Boosts, "up", Localization.KeyBuilderStoreBoosts, BoostPage());
        Page(StoreUiTab.Upgrades, "home", Localization.KeyBuilderStoreUpgrades, UpgradePage());
        if (Configs.BrisquellExperts.ExpertsEnabled)
            Page(StoreUiTab.Experts, "team", Localization.KeyBuilderStoreExperts, ExpertPage());
        Page(StoreUiTab.Offers, "gift", Localization.KeyBuilderStoreOffers, OfferPage());
        pager = Pages([.. pages]);
        var news = new StoreNews(Contexts);
        MarkTab(tabs.IndexOf(StoreUiTab.Boosts), () => news.HasBoost);
        MarkTab(tabs.IndexOf(StoreUiTab.Upgrades), () => news.HasUpgrade);
        var entity = this.BuilderEntity();
        // The pages have their width only after this step.
        Scope.After(0, () =>
        {
            if (entity.hasStoreTargetUiTab)
                pager.TurnTo(PageOf(entity.storeTargetUiTab.Value), 0);
            pager.Turned += static _ => Sounds.Play(Configs.BrisquellEffects.StoreItemSelectAudio);
        });

        void Page(StoreUiTab tab, string icon, string name, Column content)
        {
            tabs.Add(tab);
            pages.Add((icon, name, content));
        }
    }

    public void TurnTo(StoreUiTab tab) => pager.Page = PageOf(tab);

    /// <summary>A page that isn't there leads to the first one.</summary>
    int PageOf(StoreUiTab tab) => Math.Max(0, tabs.IndexOf(tab));

    Column BoostPage()
    {
        var page = new Column();
        var done = Kit.Copy(Localization.KeyBuilderStoreBoostsDone);
        foreach (var (config, boost) in TemporaryUpgradesService.ForSale(Contexts))
            page.Put(new BoostCard(Contexts, config, boost, ShowDone));
        page.Put(done);
        ShowDone();
        return page;

        void ShowDone() => done.Active = page.Children.Count == 1;
    }

    Column UpgradePage()
    {
        var page = new Column();
        foreach (var (type, _, config) in Configs.BrisquellUpgrades.Upgrades)
            if (Contexts.brisquell.GetEntityWithUpgradeType(type) is { } upgrade)
                page.Put(new UpgradeCard(config, upgrade));
        return page;
    }

    Column ExpertPage()
    {
        var page = new Column();
        // The first one costs no gems.
        foreach (var (i, option) in Configs.BrisquellStore.ExpertShopOptions.Index())
            page.Put(new ExpertOfferCard(Contexts, option, isFree: i == 0));
        return page;
    }

    Column OfferPage()
    {
        var store = Configs.BrisquellStore;
        var page = new Column();
        page.Put(
            new BreakForGemsCard(),
            Kit.Caption(Localization.KeyBuilderStoreForGems),
            Tiles(store.SoftCurrencyShopOptions.Select(coins => GoodsTile.Of(Contexts, coins)))
        );
        if (Configs.Brisquell.TicketFeatureEnabled)
            page.Put(TicketCard(store.TicketShopOption));
        page.Put(
            Kit.Row(
                Kit.Caption(Localization.KeyBuilderStoreForPuzzle).Growing(),
                CoinCounter.Create(76)
            ),
            Tiles(store.IapShopOptions.Select(GoodsTile.Of))
        );
        foreach (var offer in StoreOffers.All)
            if (offer.IsInStore)
                page.Put(
                    new StoreCard(
                        new Toy(offer.Picture, 156),
                        offer.Title,
                        offer.Text,
                        new OfferButton(offer)
                    )
                );
        return page;
    }

    static Grid Tiles(IEnumerable<GoodsTile> tiles)
    {
        var grid = new Grid(3) { Spacing = 24, RowSpacing = 24 };
        grid.Put([.. tiles]);
        return grid;
    }

    StoreCard TicketCard(ShopTicketData tickets)
    {
        var button = new PriceButton(() =>
            Contexts.brisquell.CreateEntity().AddRequestTicketRefill(tickets.Amount, tickets.Price)
        );
        button.Show(BrisquellCurrencyType.HardCurrency, tickets.Price);
        return new(
            StoreCard.Tile("ticket"),
            Localization.Current.BuilderStoreTickets($"{tickets.Amount}"),
            Localization.KeyBuilderTicketsText,
            button
        );
    }
}
