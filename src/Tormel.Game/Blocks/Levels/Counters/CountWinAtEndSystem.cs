namespace Tormel.Game.Blocks.Levels.Counters;

/// <summary>
/// Whoever closes the game between the last block and the next level has won. Only the main track counts: a finished
/// challenge leaves it where it was.
/// </summary>
sealed class CountWinAtEndSystem(Contexts contexts, Feature levels) : ITearDownSystem
{
    public void TearDown()
    {
        if (!contexts.game.hasCompletedLevels || !LevelService.IsMainTrack)
            return;
        if (IsWon() && !WonLevel.IsNoted)
            Finish();
        WonLevel.Count();
    }

    /// <summary>A level that was asked for already has taken the place of the one that was won.</summary>
    bool IsWon() =>
        (contexts.game.isLevelComplete || contexts.game.isLevelCompleteRequested)
        && contexts.game.GetGroup(GameMatcher.StartLevel).Count == 0;

    /// <summary>The steps in which the win would have been counted and paid never come, so it happens now.</summary>
    void Finish()
    {
        LevelService.WinNow();
        levels.Execute();
        LevelService.EndAttempt(AttemptEnd.Won);
    }
}
