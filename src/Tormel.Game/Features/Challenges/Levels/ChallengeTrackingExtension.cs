using Tormel.Game.Features.MainTrack;
using Tormel.Game.Features.MainTrack.Reports;

namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>What the event log hears of challenges.</summary>
public static class ChallengeTrackingExtension
{
    /// <summary>The place of everything that happens when one is won.</summary>
    public const string Complete = "challenge_complete";

    public static void TrackChallengeLevelUnlock(this Tracking tracking, int level, int price) =>
        tracking.Track(
            "challenge_unlock",
            ("level", level),
            ("amount", price),
            ("balance", CurrencyService.GetGoldCurrencyBalance())
        );

    /// <summary>The present attempt is over. The challenge of the day reports for itself.</summary>
    /// <param name="result">"complete", "fail", "retry" or "exit".</param>
    public static void TrackEnd(this GameEntity challenge, string result)
    {
        var level = challenge.challengeLevel.Value;
        if (level != CustomLevelProvider.DailyChallenge)
            Tracking.Instance.TrackChallengeEnd(
                level,
                Contexts.sharedInstance.game.currentLevelMetaData.Data,
                result
            );
    }
}
