using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Upgrades;
using Tormel.Game.Ui.Views;
using CurrencyCounter = Tormel.Game.Builder.Stage.CurrencyCounter;

namespace Tormel.Game.Builder.Store;

/// <summary>Boosts for the board, upgrades that stay, helpers, and everything else that can be had.</summary>
[ViewAsset(Asset)]
public sealed class StoreMainScreen : FullScreen
{
    public const string Asset = "StoreMainScreen";

    readonly List<StoreUiTab> tabs = [];
    Pager pager = null!;

    protected override string Title => Localization.KeyBrisquellStoreMenuTitle;

    protected override void Build()
    {
        Above(
            Kit.Row(
                CurrencyCounter.Create(BrisquellCurrencyType.SoftCurrency, "coin", 10, null),
                CurrencyCounter.Create(BrisquellCurrencyType.HardCurrency, "gem", 1, null),
                CurrencyCounter.Create(BrisquellCurrencyType.Ticket, "ticket", 1, null)
            )
        );
        tabs.Clear();
        List<(string, string, Action)> pages = [];
        if (Boosts.Count > 0)
            Page(StoreUiTab.Boosts, "up", Localization.KeyBuilderStoreBoosts, AddBoosts);
        Page(StoreUiTab.Upgrades, "home", Localization.KeyBuilderStoreUpgrades, AddUpgrades);
        if (Configs.BrisquellExperts.ExpertsEnabled)
            Page(StoreUiTab.Experts, "team", Localization.KeyBuilderStoreExperts, () => { });
        Page(StoreUiTab.Offers, "gift", Localization.KeyBuilderStoreOffers, AddOffers);
        pager = Pages([.. pages]);
        var entity = this.BuilderEntity();
        if (entity.hasStoreTargetUiTab)
            // The pages have their width only after this step.
            Scope.After(0, () => pager.TurnTo(PageOf(entity.storeTargetUiTab.Value), 0));

        void Page(StoreUiTab tab, string icon, string name, Action build)
        {
            tabs.Add(tab);
            pages.Add((icon, name, build));
        }
    }

    public void TurnTo(StoreUiTab tab) => pager.Page = PageOf(tab);

    /// <summary>A page that isn't there leads to the first one.</summary>
    int PageOf(StoreUiTab tab) => Math.Max(0, tabs.IndexOf(tab));

    Dictionary<string, TemporaryUpgradeConfig> Boosts =>
        Contexts.brisquell.hasTemporaryUpgradeConfigMap
            ? Contexts.brisquell.temporaryUpgradeConfigMap.Value
            : [];

    void AddBoosts()
    {
        var list = List;
        var done = Kit.Copy(Localization.KeyBuilderStoreBoostsDone);
        foreach (var (key, config) in Boosts)
            if (
                Contexts.brisquell.GetEntityWithTemporaryUpgrade(key) is { isActive: false } boost
            )
                Add(new BoostCard(Contexts, config, boost, ShowDone));
        Add(done);
        ShowDone();

        void ShowDone() => done.Active = list.Children.Count == 1;
    }

    void AddUpgrades()
    {
        foreach (var (type, _, config) in Configs.BrisquellUpgrades.Upgrades)
            if (Contexts.brisquell.GetEntityWithUpgradeType(type) is { } upgrade)
                Add(new UpgradeCard(config, upgrade));
    }

    void AddOffers()
    {
        var store = Configs.BrisquellStore;
        Add(new BreakForGemsCard());
        Add(Kit.Caption(Localization.KeyBuilderStoreForGems));
        Add(Tiles(store.SoftCurrencyShopOptions.Select(coins => GoodsTile.Of(Contexts, coins))));
        if (Configs.Brisquell.TicketFeatureEnabled)
            Add(TicketCard(store.TicketShopOption));
        Add(
            Kit.Row(
                Kit.Caption(Localization.KeyBuilderStoreForPuzzle).Growing(),
                CoinCounter.Create(76)
            )
        );
        Add(Tiles(store.IapShopOptions.Select(GoodsTile.Of)));
        foreach (var card in StoreOffers.Cards)
            Add(card);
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
