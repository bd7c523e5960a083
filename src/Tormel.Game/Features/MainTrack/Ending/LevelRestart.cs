using Tormel.Game.Features.Progression.Moves;

namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>Begins the present level anew, with all its blocks.</summary>
static class LevelRestart
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>At the end of a level it is too late.</summary>
    public static bool IsPossible =>
        Game is { isLevelCompleteRequested: false, isLevelComplete: false, isLevelFailed: false };

    /// <summary>The player gives up an attempt.</summary>
    public static void FromLevel()
    {
        if (IsPossible)
            Restart("level_retry");
    }

    public static void AfterFail() => Restart("level_fail");

    static void Restart(string adLocation)
    {
        if (Game.hasCurrentLevelMetaData)
            CountRetry(Game.currentLevelMetaData);
        Game.ReplaceLevelEndResult("retry");
        AdService.Instance.ShowInterstitial(new AdCallParameters("level", adLocation), static _ =>
        {
            LevelService.EndAttempt(AttemptEnd.BegunAnew);
            MovesOnRankUpService.ResetMoves();
            LevelService.StartAgain();
        });
    }

    static void CountRetry(CurrentLevelMetaData attempt)
    {
        attempt.Data.Retries++;
        Game.ReplaceCurrentLevelMetaData(attempt.Level, attempt.Type, attempt.Data);
    }
}
