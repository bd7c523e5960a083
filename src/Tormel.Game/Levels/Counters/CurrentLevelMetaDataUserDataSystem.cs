using Tormel.Game.Levels.Flow;
using Tormel.Game.Levels.Records;

namespace Tormel.Game.Levels.Counters;

/// <summary>Saves how the attempt at a main-track level goes.</summary>
sealed class CurrentLevelMetaDataUserDataSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CurrentLevelMetaData.Added()),
        IInitializeSystem
{
    public void Initialize() => LevelService.LoadMetaData();

    protected override bool Filter(GameEntity entity) => entity.hasCurrentLevelMetaData;

    protected override void Execute(List<GameEntity> entities)
    {
        var attempt = entities[^1].currentLevelMetaData;
        if (!LevelService.IsMainTrack || attempt.Data.Duration <= 0)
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
}
