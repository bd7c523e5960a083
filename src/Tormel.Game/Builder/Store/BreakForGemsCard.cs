using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Tickets;

namespace Tormel.Game.Builder.Store;

/// <summary>Gems for a short break or a ticket, a few times a day.</summary>
sealed class BreakForGemsCard : StoreCard
{
    readonly BreakButton button;

    public BreakForGemsCard()
        : this(
            new BreakButton("bql_store_hardcurrency_offer", static () =>
                Contexts.sharedInstance.brisquell.CreateEntity().isRequestStoreRewardedOfferClaim =
                    true
            )
        ) { }

    BreakForGemsCard(BreakButton button)
        : base(
            new Toy(Configs.BrisquellStore.StoreAssetsFolderPath + "gems-1", 156),
            Localization.Current.BuilderStoreBreak(
                $"{Configs.BrisquellRewardedVideos.RewardedVideoHardCurrencyAmount}"
            ),
            "",
            button
        )
    {
        this.button = button;
        Add(new Refreshing(Refresh));
    }

    void Refresh()
    {
        var left = ResolveStoreOfferRewardedVideoSystem.Left;
        button.IsEnabled = left > 0;
        var wait = Host.Current.Clock.LeftOfToday;
        Text =
            left > 0
                ? Localization.Current.BuilderStoreLeft($"{left}")
                : Localization.Current.BuilderStoreWait(TimeText.Countdown(wait));
    }
}
