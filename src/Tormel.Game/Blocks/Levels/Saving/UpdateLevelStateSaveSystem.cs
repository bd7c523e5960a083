namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>Notes what is left of a main-track level whenever a block leaves, and when the game is closed.</summary>
sealed class UpdateLevelStateSaveSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.MovedOut.Added()),
        ITearDownSystem
{
    /// <summary>A block that left in the last step counts already, and so does a move that led to nothing.</summary>
    public void TearDown()
    {
        if (LevelService.FinishWork() && BlocksLeft.Count == 0)
            contexts.game.isLevelCompleteRequested = true;
        Execute();
        if (
            contexts.game is { hasLevelStateSave: false, hasChallengeRemainingMoves: true }
            && IsOnMainTrack
        )
            LevelStateNotes.Take();
        LevelStateNotes.Write();
    }

    protected override bool Filter(GameEntity entity) =>
        entity is { isMovedOut: true, hasBlockType: true, hasOrientation: true } && IsOnMainTrack;

    /// <summary>Blocks that a tool has taken out made no move.</summary>
    protected override void Execute(List<GameEntity> entities) =>
        LevelStateNotes.Take(movesDue: entities.Count(static block => block.hasMove));

    bool IsOnMainTrack =>
        contexts.game is { hasLevelType: true, levelType.Value: LevelService.MainTrack };
}
