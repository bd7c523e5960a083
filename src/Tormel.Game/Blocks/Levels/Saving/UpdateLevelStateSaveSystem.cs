namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>Notes what is left of a main-track level whenever a block leaves, and when the game is closed.</summary>
sealed class UpdateLevelStateSaveSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.MovedOut.Added()),
        ITearDownSystem
{
    public void TearDown()
    {
        if (LevelService.FinishWork() && BlocksLeft.Count == 0)
            contexts.game.isLevelCompleteRequested = true;
        LevelStateNotes.WriteLast();
    }

    protected override bool Filter(GameEntity entity) =>
        entity is { isMovedOut: true, hasBlockType: true, hasOrientation: true };

    protected override void Execute(List<GameEntity> entities) => LevelStateNotes.Take();
}
