namespace Tormel.Game.Features.Challenges.Limits;

/// <summary>
/// Lets the time of a challenge run. It stands still in pauses and behind popups, and until the next tap after them.
/// </summary>
sealed class ChallengeClockSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        var game = contexts.game;
        if (!game.isChallengeTimerStarted || !ChallengeLimitsFeature.IsOpen)
            return;
        if (contexts.gameState.isPause || ModalService.Instance.HasAnyModalUi)
            game.isChallengeTimerStarted = false;
        else if (game.hasChallengeRemainingTime)
            Run(game.challengeRemainingTime.Value, time =>
                contexts.game.ReplaceChallengeRemainingTime(time)
            );
        else if (game.hasChallengeRemainingMovesAndTime)
        {
            var moves = game.challengeRemainingMovesAndTime.Moves;
            Run(game.challengeRemainingMovesAndTime.Time, time =>
                contexts.game.ReplaceChallengeRemainingMovesAndTime(moves, time)
            );
        }
    }

    /// <summary>At the end the last moment stays on the clock.</summary>
    void Run(float time, Action<float> set)
    {
        time -= Host.Current.Clock.Delta;
        if (time > 0)
            set(time);
        else
            LevelService.LoseIf(static () => true);
    }
}
