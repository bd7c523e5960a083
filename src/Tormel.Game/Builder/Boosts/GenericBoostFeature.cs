using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Helpers that are offered in turn.</summary>
sealed class GenericBoostFeature : Feature
{
    public GenericBoostFeature(Contexts contexts)
    {
        Add(new AtStart(() => HelpersPopup.AddButton(contexts)));
        foreach (var data in Configs.BrisquellGenericBoosters.Boosters)
        {
            var helper = MakeHelper(contexts, data);
            Add(new RunHelperSystem(contexts, helper));
            Insert(
                new OfferHelperSystem(
                    contexts,
                    helper,
                    data.OfferTriggerMatcher.Added(),
                    data.TriggerCountForOfferInitial,
                    data.TriggerCountForOffer
                )
                {
                    Counts = data.OfferTriggerFilter,
                    CountsFrames = true,
                    WaitsForOthers = true,
                    IsItsTurn = () => GenericHelper.Visible == helper,
                },
                folder: typeof(BoardObjectFeature),
                after: typeof(EvolutionSystem)
            );
        }
    }

    static GenericHelper MakeHelper(Contexts contexts, IGenericBoostConfig data) =>
        new(data)
        {
            Id = data.Id,
            SavedKey = $"Tormel.BrisquellIdle.GenericBoost.{data.Id}.Active",
            Popup = "Brisquell GenericBoosterOfferPopup",
            Picture = data.OfferPopupBanner,
            Title = data.TitleLoca,
            Text = data.GetDescription,
            AdLocation = "bql_activate_idle_speed",
            Price = data.Cost,
            Seconds = data.DurationSeconds,
            IsOpen = () =>
                contexts.brisquell.playerLevel.Value >= data.UnlockLevel
                && data.Available(contexts),
            Granted = () => data.Activate(contexts),
        };
}
