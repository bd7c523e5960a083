using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Stage;

namespace Tormel.Game.Builder.Store;

/// <summary>Offers that come by themselves.</summary>
sealed class OffersFeature : Feature
{
    public OffersFeature(Contexts contexts)
    {
        Add(new StoreOfferSystem(contexts));
        Add(contexts.brisquell.On(BrisquellMatcher.PlayerLevel.Added(), _ =>
            {
                if (IsMonthOpen(contexts.brisquell.playerLevel.Value))
                    MonthPack.Unlock();
            }));
        Add(
            new LevelOfferSystem(
                contexts,
                static level => IsMonthOpen(level) && !MonthPackOffer.Seen.Value,
                () => contexts.brisquell.Open<HardCurrencyPackOfferPopup>()
            )
        );
        Add(new AtStart(() => AddMonthButton(contexts)));
    }

    static bool IsMonthOpen(int level) =>
        level >= Configs.BrisquellOffer.ThirtyDaysHardCurrencyPackOfferUnlockLevel;

    /// <summary>While the month runs, its calendar is beside the board.</summary>
    static void AddMonthButton(Contexts contexts) =>
        HudButtons.Add(
            40,
            new("calendar", Localization.KeyBuilderMonth, () =>
                contexts.brisquell.Open<HardCurrencyPackOfferClaimedPopup>()
            )
            {
                IsVisible = static () => MonthPack.Status == HardCurrencyPackOfferStatus.Active,
                HasNews = static () => MonthPack.CountOf(HardCurrencyPackRewardStatus.Active) > 0,
            }
        );
}
