using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Objects;
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Stacks that leave one behind for a while.</summary>
sealed class DuplicatorFeature : Feature
{
    static readonly Saved<int> copies = new("DuplicatorObjectCount", 0);

    public DuplicatorFeature(Contexts contexts)
    {
        var builder = contexts.brisquell;
        var config = Configs.BrisquellRewardedVideos;
        var duplicator = new Helper
        {
            Id = "duplicator",
            SavedKey = "Booster.Duplicator",
            Popup = "Brisquell DuplicatorOfferPopup",
            Picture = "builder/crate-8",
            Title = Localization.KeyDuplicatorPopupTitle,
            Text = static () => Localization.KeyDuplicatorPopupDescription,
            Call = Localization.KeyDuplicatorPopupButton,
            AlwaysOffersBreak = true,
            AdLocation = "bql_activate_duplicator",
            Price = config.DuplicatorPrice,
            Seconds = config.DuplicatorDuration,
            RestSeconds = config.DuplicatorRest,
            IsOpen = () => config.IsDuplicatorUnlocked(builder.playerLevel.Value),
        };
        Add(
            new RunHelperSystem(
                contexts,
                duplicator,
                (total, left) => builder.ReplaceActivateDuplicatorBoost(total, left),
                builder.RemoveActivateDuplicatorBoost
            )
        );
        BoardOpeners.Add(
            20,
            () => !builder.hasActivateDuplicatorBoost && builder.duplicatorObjectCount.Value > 0,
            () => builder.Open<DuplicatorBoostEndResultPopup>()
        );
        Insert(
            new OfferHelperSystem(
                contexts,
                duplicator,
                BrisquellMatcher.Evolved.Added(),
                config.DuplicatorOfferInitialFrequency,
                config.DuplicatorOfferFrequency
            ),
            folder: typeof(BoardObjectFeature),
            after: typeof(EvolutionSystem)
        );
        Add(new AtStart(() => builder.ReplaceDuplicatorObjectCount(copies.Value)));
        Insert(
            builder.On(BrisquellMatcher.DuplicatorObjectCount.Added(), _ =>
                copies.Value = builder.duplicatorObjectCount.Value
            ),
            folder: typeof(SavingBarrier)
        );
    }
}
