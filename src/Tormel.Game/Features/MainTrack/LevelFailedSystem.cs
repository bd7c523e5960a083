using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Progression.Lives;

namespace Tormel.Game.Features.MainTrack;

/// <summary>Records the loss and hands over to the level provider, which shows it.</summary>
sealed class LevelFailedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelFailed.AddedOrRemoved())
{
    protected override bool Filter(GameEntity entity) => contexts.game.isLevelFailed;

    protected override void Execute(List<GameEntity> entities)
    {
        var attempt = contexts.game.currentLevelMetaData;
        var data = attempt.Data;
        data.Fails++;
        contexts.game.ReplaceCurrentLevelMetaData(attempt.Level, attempt.Type, data);
        contexts.game.ReplaceLevelEndResult("fail");
        if (LivesOnMainTrackService.HaveRunOut)
            Tracking.Instance.TrackOutOfLives(data);
        else if (LevelService.IsMainTrack && Configs.Tormel.MainMovesEnabled)
            Tracking.Instance.TrackOutOfMoves(data);
        data.Duration = 0;
        contexts.game.levelProvider.Value.OnLevelFailed(LevelService.CurrentLevel);
    }
}
