namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>Notes what is left of a main-track level, to be written soon.</summary>
static class LevelStateNotes
{
    static GameContext Game => Contexts.sharedInstance.game;

    public static void Take()
    {
        if (!LevelService.IsMainTrack || BlocksLeft.Count == 0)
            return;
        var state = new LevelStateSave(BlocksLeft.Take())
        {
            Level = Game.currentLevelMetaData.Level,
        };
        if (Configs.Tormel.MainMovesEnabled && Game.hasChallengeRemainingMoves)
            state.MovesRemaining = Game.challengeRemainingMoves.Value;
        Game.ReplaceLevelStateSave(state);
    }

    /// <summary>The player leaves: taps in vain count too, though every block is where it was.</summary>
    public static void WriteLast()
    {
        if (Game is { hasChallengeRemainingMoves: true, hasCurrentLevelMetaData: true })
            Take();
        Write();
    }

    /// <summary>Writes what was noted last, unless the level is over.</summary>
    public static void Write()
    {
        if (Game is not { hasLevelStateSave: true, isLevelComplete: false, isLevelFailed: false })
            return;
        var state = Game.levelStateSave.Value;
        LevelStateSaveService.SaveLevelState(state.Level, state);
        Game.RemoveLevelStateSave();
    }
}
