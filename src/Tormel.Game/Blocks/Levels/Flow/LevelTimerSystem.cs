namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>Counts the seconds that the player really plays, and has them saved every few seconds.</summary>
sealed class LevelTimerSystem(Contexts contexts) : IExecuteSystem
{
    const int SaveInterval = 3;

    public void Execute()
    {
        var game = contexts.game;
        if (!game.hasCurrentLevelMetaData || !game.hasCurrentLevel || !IsPlaying())
            return;
        var attempt = game.currentLevelMetaData;
        var before = Intervals(attempt.Data.Duration);
        attempt.Data.Duration += Host.Current.Clock.Delta;
        if (Intervals(attempt.Data.Duration) != before)
            game.ReplaceCurrentLevelMetaData(attempt.Level, attempt.Type, attempt.Data);
    }

    bool IsPlaying() =>
        !contexts.game.isLevelComplete
        && !contexts.game.isLevelFailed
        && !contexts.gameState.isPause
        && !contexts.app.isAsyncLoading
        && !ModalService.Instance.HasAnyModalUi;

    static int Intervals(float seconds) =>
        float.IsFinite(seconds) ? (int)seconds / SaveInterval : 0;
}
