using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Tickets;

namespace Tormel.Game.Builder.Store;

/// <summary>A new expert for gems, or for a short break once a day.</summary>
sealed class ExpertOfferCard : StoreCard
{
    public ExpertOfferCard(Contexts contexts, ShopExpertOptionData option, bool isFree)
        : this(
            contexts,
            option,
            isFree
                ? new BreakButton("bql_store_expert_offer", () => Ask(contexts, option))
                : Priced(contexts, option)
        )
    {
        if (isFree)
            Add(new Refreshing(Refresh));
    }

    readonly UiButton button;

    ExpertOfferCard(Contexts contexts, ShopExpertOptionData option, UiButton button)
        : base(
            Tile("team"),
            contexts.brisquell.configMap.BoardObjectConfigs[Always(contexts, option)].Name,
            "",
            button
        )
    {
        this.button = button;
        var loot = contexts.brisquell.configMap.ResourceNodeObjectLootConfigs[option.LootId];
        var skills = ExpertService.GetSkillCount(Always(contexts, option));
        Text = loot.ChanceLootObjects is [var maybe, ..]
            ? Localization.Current.BuilderExpertOfferMore(
                $"{skills}",
                $"{maybe.ContainedObjectDropChance * 100:0}"
            )
            : Localization.KeyBuilderExpertOffer;
    }

    static string Always(Contexts contexts, ShopExpertOptionData option) =>
        contexts
            .brisquell
            .configMap
            .ResourceNodeObjectLootConfigs[option.LootId]
            .GuaranteedLootObjects[0]
            .ContainedObjectId;

    static PriceButton Priced(Contexts contexts, ShopExpertOptionData option)
    {
        var button = new PriceButton(() => Ask(contexts, option));
        button.Show(BrisquellCurrencyType.HardCurrency, option.Price);
        return button;
    }

    static void Ask(Contexts contexts, ShopExpertOptionData option) =>
        contexts.brisquell.CreateEntity().AddRequestExpertOfferPurchase(option);

    void Refresh()
    {
        button.IsEnabled = ExpertsFeature.HasFreeOffer;
        Text = button.IsEnabled
            ? Localization.KeyBuilderExpertOffer
            : Localization.Current.BuilderStoreWait(
                TimeText.Countdown(Host.Current.Clock.LeftOfToday)
            );
    }
}
