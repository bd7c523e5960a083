namespace Tormel.Game.Features.Challenges.Limits;

/// <summary>
/// The first tap on a block, also one in vain, starts the clock. Where moves and time count together, each tap costs one
/// move.
/// </summary>
sealed class MadeMovesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.Move.Added(),
        GameMatcher.InvalidMove.Added()
    )
{
    // What a tap in vain leaves on its block is gone by now.
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> blocks)
    {
        var game = contexts.game;
        if (
            game.hasChallengeRemainingMovesAndTime
            && game is { isLevelComplete: false, isLevelFailed: false }
        )
        {
            var (moves, time) = (
                game.challengeRemainingMovesAndTime.Moves,
                game.challengeRemainingMovesAndTime.Time
            );
            game.ReplaceChallengeRemainingMovesAndTime(Math.Max(0, moves - blocks.Count), time);
        }
        if (
            !game.hasChallengeRemainingTime
            && !(
                game.hasChallengeRemainingMovesAndTime && game.isCanShowDailyChallengesMovesAndTime
            )
        )
            return;
        game.isChallengeTimerStarted = true;
        game.challengeTimerStartedEntity!.isCleanUpWithLevel = true;
    }
}
