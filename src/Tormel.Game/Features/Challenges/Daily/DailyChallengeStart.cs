using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>Begins the level of a day.</summary>
static class DailyChallengeStart
{
    public static void PlayToday()
    {
        var today = DailyChallengeService.Today;
        var month = DailyChallengeService.GetLastAvailableMonth();
        Play(today, month.DailyChallenges[today.Day - 1], "progression");
    }

    /// <param name="unlockType">"progression", or "rewarded" for a missed day.</param>
    public static void Play(DateTime day, DailyChallengeLevelData level, string unlockType)
    {
        if (ChallengeStart.IsOnItsWay)
            return;
        var game = Contexts.sharedInstance.game;
        game.ReplaceLastDailyChallengePlayedMetadata(
            day,
            game.hasDailyChallengeMenuMetadata
                ? game.dailyChallengeMenuMetadata.OpeningLocation
                : "",
            unlockType,
            level.LevelId
        );
        game.ReplaceCurrentDailyChallengeLevel(level.Level, level.Difficulty);
        ChallengeStart.Play(DailyChallengeService.Challenge, ChallengeCategory.DailyChallenges);
    }
}
