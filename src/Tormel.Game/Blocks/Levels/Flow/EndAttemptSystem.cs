namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>A level that is won or lost ends the attempt, before anybody acts on it.</summary>
sealed class EndAttemptSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.LevelComplete.Added(),
        GameMatcher.LevelFailed.Added()
    ),
        ITearDownSystem
{
    protected override bool Filter(GameEntity entity) =>
        entity.isLevelComplete || entity.isLevelFailed;

    protected override void Execute(List<GameEntity> entities) =>
        LevelService.EndAttempt(contexts.game.isLevelComplete ? AttemptEnd.Won : AttemptEnd.Lost);

    public void TearDown() => LevelService.ForgetListeners();
}
