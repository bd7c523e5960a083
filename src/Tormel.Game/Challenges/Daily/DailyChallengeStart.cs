/*
 * Sets up the day's level in the game context and then requests its start. The metadata keeps the
 * day, the way in and the level id.
 */
using Tormel.Game.Challenges.Levels;
using Tormel.Game.Levels.Records;

namespace Tormel.Game.Challenges.Daily;

/// <summary>Begins the level of a day.</summary>
static class DailyChallengeStart
{
    /// <param name="unlockType">"progression", or "rewarded" for a missed day.</param>
    public static void Play(DateTime day, DailyChallengeLevelData level, string unlockType)
    {
        var game = Contexts.sharedInstance.game;
        // The opening location is empty when no menu metadata exists.
        game.ReplaceLastDailyChallengePlayedMetadata(
            day,
            game.hasDailyChallengeMenuMetadata
                ? game.dailyChallengeMenuMetadata.OpeningLocation
                : "",
            unlockType,
            level.LevelId
        );
        game.ReplaceCurrentDailyChallengeLevel(level.Level, level.Difficulty);
        game.ReplaceCurrentChallengeCategory(ChallengeCategory.DailyChallenges);
        // Comes last, so level, difficulty and category are in place when the request appears.
        game.CreateEntity().AddStartChallenge(DailyChallengeService.Challenge);
    }
}
