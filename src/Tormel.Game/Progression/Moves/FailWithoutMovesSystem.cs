namespace Tormel.Game.Progression.Moves;

/// <summary>The level is lost when no move is left, unless the last one has cleared it.</summary>
sealed class FailWithoutMovesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ChallengeRemainingMoves.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasChallengeRemainingMoves;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (
            MovesOnTheMainTrackService.IsActive
            && LevelService.IsMainTrack
            && !game.isLevelComplete
            && !game.isLevelCompleteRequested
            && game.challengeRemainingMoves.Value < 1
        )
            game.isLevelFailed = true;
    }
}
