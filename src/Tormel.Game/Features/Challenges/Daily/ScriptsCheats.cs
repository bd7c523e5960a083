/*
 * Debug options that unlock, advance and reset the daily challenges. Completing and resetting act
 * on the last available month, which is asked of the service again at each read.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Challenges.Daily;

public sealed class ScriptsCheats : ICorvaneDebugOption
{
    static DailyChallengeMonthData Month => DailyChallengeService.GetLastAvailableMonth();

    public void UnlockAllDailyChallenges() =>
        Contexts.sharedInstance.game.isAllDailyChallengesUnlocked = true;

    public void CompleteOneDay()
    {
        DailyChallengeService.IncreaseCompletedDays(Month.Year, Month.Month);
        DailyChallengeService.UpdateRewardProgress(Month.Year, Month.Month);
    }

    public void ResetProgress() =>
        DailyChallengeService.ResetCompletedDays(Month.Year, Month.Month);
}
