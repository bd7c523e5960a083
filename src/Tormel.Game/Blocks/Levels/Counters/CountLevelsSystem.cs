using Tormel.Game.Base.App;

namespace Tormel.Game.Blocks.Levels.Counters;

/// <summary>Counts each start and each win once, of every kind of level.</summary>
sealed class CountLevelsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.StartLevel.Added(),
        GameMatcher.LevelComplete.Added()
    ),
        IInitializeSystem
{
    public void Initialize()
    {
        var state = contexts.gameState;
        Publish(LtvParam.LevelStarts, () => state.totalLevelStarts.Value);
        Publish(LtvParam.LevelStartsFirstSession, () => state.totalLevelStartsFirstSession.Value);
        Publish(LtvParam.LevelCompletes, () => state.totalLevelCompletes.Value);
        Publish(LtvParam.LevelCompletesFirstSession, () =>
            state.totalLevelCompletesFirstSession.Value
        );
        Publish(LtvParam.Retries, () => state.totalLevelRetries.Value);
        Publish(LtvParam.MaxLevel, static () => LevelService.CompletedLevels);
    }

    static void Publish(LtvParam param, Func<int> read) =>
        LtvService.Instance.RegisterRetrievingFunction(param, () => read());

    protected override bool Filter(GameEntity entity) =>
        entity.hasStartLevel || entity.isLevelComplete;

    protected override void Execute(List<GameEntity> entities)
    {
        if (entities.Exists(static entity => entity.hasStartLevel))
            CountStart();
        if (entities.Exists(static entity => entity.isLevelComplete))
            CountWin();
    }

    void CountStart()
    {
        var state = contexts.gameState;
        state.ReplaceTotalLevelStarts(state.totalLevelStarts.Value + 1);
        if (CorvaneService.Instance.IsFirstSession)
            state.ReplaceTotalLevelStartsFirstSession(state.totalLevelStartsFirstSession.Value + 1);
        if (contexts.game is { hasCurrentLevelMetaData: true, currentLevelMetaData.Data: var data })
            if (data.Retries > 0 || data.Fails > 0)
                state.ReplaceTotalLevelRetries(state.totalLevelRetries.Value + 1);
    }

    void CountWin()
    {
        var state = contexts.gameState;
        state.ReplaceTotalLevelCompletes(state.totalLevelCompletes.Value + 1);
        if (CorvaneService.Instance.IsFirstSession)
            state.ReplaceTotalLevelCompletesFirstSession(
                state.totalLevelCompletesFirstSession.Value + 1
            );
    }
}
