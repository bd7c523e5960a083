namespace Tormel.Game.Levels.Flow;

/// <summary>Records the win and hands over to the level provider, which shows it.</summary>
sealed class LevelCompleteSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelComplete.Added()),
        IInitializeSystem
{
    public void Initialize() =>
        contexts.game.ReplaceLevelCompletePopupDelay(Configs.Level.WinAnimationDuration);

    protected override bool Filter(GameEntity entity) => contexts.game.isLevelComplete;

    protected override void Execute(List<GameEntity> entities)
    {
        var attempt = contexts.game.currentLevelMetaData;
        var data = attempt.Data;
        contexts.game.ReplaceCurrentLevelMetaData(attempt.Level, attempt.Type, data);
        contexts.game.ReplaceLevelEndResult(data.Skipped ? "skip" : "complete");
        if (LevelService.IsMainTrack)
            LevelEvents.Completed(contexts, data);
        contexts.game.levelProvider.Value.OnLevelComplete(LevelService.CurrentLevel);
    }
}
