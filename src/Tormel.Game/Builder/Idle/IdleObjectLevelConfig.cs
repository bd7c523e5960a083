using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Idle;

/// <summary>Seconds between payouts, and coins as whole numbers of any length.</summary>
/// <param name="Cost">Price of the step to the next level.</param>
public sealed record IdleObjectLevelConfig(int Interval, string Reward, string Cost, bool Star)
{
    const float BonusPerWorkerLevel = 0.3f;

    /// <summary>What it pays after each interval. Buildings that were put together pay more.</summary>
    public BigInteger GetReward(Contexts contexts, int workerLevel)
    {
        var factor = BoardOf(contexts)?.IdleRewardMultiplier ?? 1;
        TemporaryUpgradesService.TryApplySoftCurrencyMultiplier(contexts, ref factor);
        ExpertService.TryApplySoftCurrencyMultiplier(contexts, ref factor);
        var reward = Reward.AsBigInt();
        for (var i = 0; i < workerLevel; i++)
            reward += reward.Multiply(BonusPerWorkerLevel);
        return reward.Multiply(factor);
    }

    /// <summary>What it has made after so many minutes without the player.</summary>
    public BigInteger GetAwayReward(int minutes) =>
        Interval > 0 ? Reward.AsBigInt() * 60 * minutes / Interval : 0;

    public BigInteger GetCost(Contexts contexts) =>
        Cost.AsBigInt().Multiply(BoardOf(contexts)?.IdleCostMultiplier ?? 1);

    /// <summary>Seconds until the next payout, if it starts to count now.</summary>
    public int GetInterval(Contexts contexts) =>
        contexts.brisquell.hasActivateIdleSpeedBoost
            ? (int)(Interval - Configs.BrisquellRewardedVideos.IdleSpeedUpAmount * Interval)
            : Interval;

    static IdleBoardConfig? BoardOf(Contexts contexts) =>
        contexts.brisquell.hasLoadedBoard ? contexts.brisquell.loadedBoard.Value.Idle : null;
}
