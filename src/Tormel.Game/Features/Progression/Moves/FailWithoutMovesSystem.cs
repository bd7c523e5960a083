using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>The level is lost when no move is left, and a block that needs one.</summary>
sealed class FailWithoutMovesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ChallengeRemainingMoves.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasChallengeRemainingMoves;

    protected override void Execute(List<GameEntity> entities)
    {
        if (HaveRunOut())
            LevelService.LoseIf(HaveRunOut);
    }

    bool HaveRunOut() =>
        MovesOnTheMainTrackService.IsActive
        && LevelService.IsMainTrack
        && contexts.game is { hasChallengeRemainingMoves: true, challengeRemainingMoves.Value: < 1 }
        // Gold and tokens are only collected, and a cage or the door to a mode goes by itself.
        && BlockService.BlockGroup.Any(static block =>
            block is { hasMoveDirection: true, isGameModeBlock: false }
        );
}
