namespace Tormel.Game.Levels.Saving;

/// <summary>Notes what is left of a main-track level whenever a block leaves.</summary>
sealed class UpdateLevelStateSaveSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.MovedOut.Added()),
        ITearDownSystem
{
    /// <summary>A block that left in the last step counts already, so it must not come back.</summary>
    public void TearDown() => Execute();

    protected override bool Filter(GameEntity entity) =>
        entity is { isMovedOut: true, hasBlockType: true, hasOrientation: true }
        && contexts.game is { hasLevelType: true, levelType.Value: LevelService.MainTrack };

    protected override void Execute(List<GameEntity> entities) => LevelStateNotes.Take(movesDue: 1);
}
