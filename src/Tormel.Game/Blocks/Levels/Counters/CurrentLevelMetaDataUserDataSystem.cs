using Tormel.Game.Blocks.Levels.Records;

namespace Tormel.Game.Blocks.Levels.Counters;

/// <summary>Saves how the attempt at a main-track level goes.</summary>
sealed class CurrentLevelMetaDataUserDataSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CurrentLevelMetaData.Added()),
        IInitializeSystem,
        ITearDownSystem
{
    public void Initialize() => LevelService.LoadMetaData();

    public void TearDown() => Execute();

    protected override bool Filter(GameEntity entity) => entity.hasCurrentLevelMetaData;

    protected override void Execute(List<GameEntity> entities)
    {
        var attempt = entities[^1].currentLevelMetaData;
        if (!LevelService.IsMainTrack || !HasHappened(attempt.Data))
            return;
        SafeJson.Write(
            LevelSaves.MetaDataKey,
            new SavedAttempt
            {
                Level = attempt.Level,
                Type = attempt.Type,
                Data = attempt.Data,
            }
        );
    }

    /// <summary>After a fail the time begins at 0 again, but the fail must not be forgotten.</summary>
    static bool HasHappened(LevelMetaData data) =>
        data is { Duration: > 0 } or { Fails: > 0 } or { Retries: > 0 };
}
