using Tormel.Game.Blocks.Levels.Counters;
using Tormel.Game.Features.BattlePass.Tokens;
using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Progression.GiftBar;
using Tormel.Game.Features.Skins.Progress;

namespace Tormel.Game.Features.MainTrack;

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
        {
            WonLevel.Note();
            SkinTrack.Advance();
            LevelTokens.Owe();
            GiftBarService.Advance();
            Tracking.Instance.TrackMainTrackWin(data);
            TrackEndOfContent();
        }
        contexts.game.levelProvider.Value.OnLevelComplete(LevelService.CurrentLevel);
    }

    /// <summary>Told when a level is won and no new one follows; once also that this was the last.</summary>
    static void TrackEndOfContent()
    {
        if (!LevelService.IsAtLevelCap)
            return;
        Tracking.Instance.TrackProgressionFunnel();
        if (LevelService.IsLevelComplete(LevelService.CurrentLevel))
            return;
        Tracking.Instance.TrackAllLevelsCompleted(
            LevelService.CurrentLevel,
            LevelService.CompletedLevels,
            LevelService.LevelCount
        );
    }
}
