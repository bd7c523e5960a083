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
                if (
                    contexts.brisquell.playerLevel.Value
                    >= Configs.BrisquellOffer.ThirtyDaysHardCurrencyPackOfferUnlockLevel
                )
                    MonthPack.Unlock();
            }));
        Add(new LevelOfferSystem(contexts));
        Add(new AtStart(() => AddMonthButton(contexts)));
    }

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
