/*
 * Keeps two lists of experts, those at work and those at rest, in the builder's context and in the
 * saves. Start fills both components from the saves and adds the team button, and Save writes them
 * back. Purchase requests go through Sell, which checks the daily free offer, takes the payment
 * and hands a newly drawn expert to ExpertService.Introduce.
 */
using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Stage;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Experts;

/// <summary>People with skills, who work on every board.</summary>
sealed class ExpertsFeature : Feature
{
    const string FreeOffer = "Experts.Free";

    static readonly Saved<ExpertList> working = new("ExpertRoaster", new([]));
    static readonly Saved<ExpertList> resting = new("ExpertCollection", new([]));

    readonly Contexts contexts;
    readonly BrisquellContext builder;

    public ExpertsFeature(Contexts contexts)
    {
        this.contexts = contexts;
        builder = contexts.brisquell;
        Add(new AtStart(Start));
        Add(builder.On(BrisquellMatcher.RequestExpertOfferPurchase.Added(), Sell));
        // Only the collection is watched, though Save writes both lists: a change of the roaster
        // alone doesn't get written from here.
        Add(builder.On(BrisquellMatcher.ExpertCollection.Added(), _ => Save()));
    }

    /// <summary>The player can still have today's.</summary>
    public static bool HasFreeOffer => DailyUses.Today(FreeOffer) == 0;

    void Start()
    {
        builder.ReplaceExpertRoaster(Known(working));
        // Fills up with empty places, so that each slot has an entry: with 4 slots and 1 saved
        // expert, 3 are added. A longer saved list isn't cut.
        while (builder.expertRoaster.Value.Count < Configs.BrisquellExperts.MaxSlots)
            builder.expertRoaster.Value.Add(ExpertRoasterData.None);
        builder.ReplaceExpertCollection(Known(resting));
        // The button appears once somebody is at work or at rest, and calls for attention when
        // somebody rests while a place is empty.
        HudButtons.Add(
            20,
            new("team", Localization.KeyBuilderExperts, () => builder.Open<ExpertsMainScreen>())
            {
                IsVisible = () =>
                    builder.expertCollection.Value.Count > 0
                    || builder.expertRoaster.Value.Exists(static expert => !expert.IsNone),
                HasNews = () =>
                    builder.expertCollection.Value.Count > 0
                    && ExpertService.GetEmptyIndex(contexts) >= 0,
            }
        );
    }

    /// <summary>Without those of whom a damaged record doesn't say who they are.</summary>
    static List<ExpertRoasterData> Known(Saved<ExpertList> saved) =>
        [
            .. saved.Value.Value?.Where(static expert =>
                expert is { ExpertId: not null, ExpertSkillData: not null }
            ) ?? [],
        ];

    void Save()
    {
        working.Value = new(builder.expertRoaster.Value);
        resting.Value = new(builder.expertCollection.Value);
    }

    /// <summary>Who comes is drawn first, so that nobody pays for nothing.</summary>
    void Sell(List<BrisquellEntity> requests)
    {
        foreach (var request in requests)
        {
            var option = request.requestExpertOfferPurchase.Value;
            // The first option of the shop is the free one; its place in the config decides this,
            // not its price.
            var isFree = option == Configs.BrisquellStore.ExpertShopOptions[0];
            // A used-up free offer or an unknown loot id drops the request before anything is
            // spent.
            if (
                isFree && !HasFreeOffer
                || !builder.configMap.ResourceNodeObjectLootConfigs.TryGetValue(
                    option.LootId,
                    out var loot
                )
            )
                continue;
            // Who can't pay is led to the store, and the remaining requests still get their turn.
            if (
                !builder.SpendCurrency(
                    BrisquellCurrencyType.HardCurrency,
                    option.LootId,
                    option.LootId,
                    option.Price
                )
            )
            {
                StoreNavigation.Open(contexts, StoreUiTab.Offers);
                continue;
            }
            // Counted only after SpendCurrency succeeded, so a failed try doesn't use up today's
            // offer.
            if (isFree)
                DailyUses.Add(FreeOffer);
            // Before the payment only the loot table is looked up; the expert is drawn from it
            // here, afterwards.
            ExpertService.Introduce(
                contexts,
                ExpertService.CreateExpertRoasterObject(contexts, loot.GetLoot())
            );
        }
    }

    sealed record ExpertList(IReadOnlyList<ExpertRoasterData> Value);
}
