using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Helpers that are offered in turn.</summary>
sealed class GenericBoostFeature : Feature
{
    readonly BrisquellContext builder;

    public GenericBoostFeature(Contexts contexts)
    {
        builder = contexts.brisquell;
        Add(new AtStart(() => HelpersPopup.AddButton(contexts)));
        foreach (var data in Configs.BrisquellGenericBoosters.Boosters)
        {
            var helper = MakeHelper(data);
            Add(new RunHelperSystem(contexts, helper));
            var trigger =
                data is CoinBooster ? BrisquellMatcher.Currency
                : data is XpMultiplierChanceBooster ? BrisquellMatcher.Evolved
                : BrisquellMatcher.ActivatedBoardObject;
            Insert(
                new OfferHelperSystem(
                    contexts,
                    helper,
                    trigger.Added(),
                    data.TriggerCountForOfferInitial,
                    data.TriggerCountForOffer
                )
                {
                    Counts = thing =>
                        data is not BetterResourceSpawnChanceBooster || IsCrate(thing),
                    CountsFrames = true,
                    WaitsForOthers = true,
                    IsItsTurn = () => GenericHelper.Visible == helper,
                },
                folder: typeof(BoardObjectFeature),
                after: typeof(EvolutionSystem)
            );
        }
    }

    static bool IsCrate(BrisquellEntity thing) =>
        thing.hasObjectId
        && thing.objectId.Value.StartsWith("crate", StringComparison.OrdinalIgnoreCase);

    GenericHelper MakeHelper(GenericBoosterData data) =>
        new(data)
        {
            Id = data.Id,
            SavedKey = $"Tormel.BrisquellIdle.GenericBoost.{data.Id}.Active",
            Popup = "Brisquell GenericBoosterOfferPopup",
            Picture = data.OfferPopupBanner,
            Title = data.TitleLoca,
            Text = () => Describe(data),
            AdLocation = "bql_activate_idle_speed",
            Price = data.Cost,
            Seconds = data.DurationSeconds,
            IsOpen = () =>
                builder.playerLevel.Value >= data.UnlockLevel
                && (data is not CoinBooster coins || IsShortOfCoins(coins)),
            Granted = () =>
            {
                if (data is CoinBooster coins)
                    builder.Hand(
                        BrisquellCurrencyType.SoftCurrency,
                        "booster",
                        "",
                        coins.CoinRewardAmount
                    );
            },
        };

    bool IsShortOfCoins(CoinBooster coins) =>
        !builder.CanAfford(BrisquellCurrencyType.SoftCurrency, coins.CoinThresholdForOffer);

    static string Describe(GenericBoosterData data) =>
        data switch
        {
            CoinBooster coins => Localization.Current.BrisquellGenericBoosterCoinDescription(
                Kit.Grouped(coins.CoinRewardAmount)
            ),
            XpMultiplierChanceBooster xp =>
                Localization.Current.BrisquellGenericBoosterXpMultiplierChanceDescription(
                    $"{xp.BoostFactor * 100}"
                ),
            _ => Localization.KeyBrisquellGenericBoosterHigherLevelResourceSpawnChanceDescription,
        };
}
