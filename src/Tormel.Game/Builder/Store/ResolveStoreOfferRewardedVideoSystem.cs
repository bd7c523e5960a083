using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Store;

/// <summary>Gems for a short break that was watched, or for a ticket.</summary>
sealed class ResolveStoreOfferRewardedVideoSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestStoreRewardedOfferClaim.Added()
    )
{
    const string Use = "RewardedVideo.HardCurrency";

    static int Limit => Configs.BrisquellRewardedVideos.RewardedVideoDailyLimitForHardCurrency;

    /// <summary>How often they can still be had today.</summary>
    public static int Left => Math.Max(0, Limit - DailyUses.Today(Use));

    internal static void StartAnew() => DailyUses.Forget(Use);

    protected override bool Filter(BrisquellEntity entity) =>
        entity.isRequestStoreRewardedOfferClaim;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var _ in entities)
        {
            if (Left == 0)
                return;
            DailyUses.Add(Use);
            contexts.brisquell.Hand(
                BrisquellCurrencyType.HardCurrency,
                "rewarded",
                "rewarded_video_offer",
                Configs.BrisquellRewardedVideos.RewardedVideoHardCurrencyAmount
            );
        }
    }
}
