using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>Gives a main-track level its moves.</summary>
sealed class SetMovesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added())
{
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);

    protected override bool Filter(GameEntity entity) =>
        entity.hasStartLevel && LevelService.IsMainTrack;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!Configs.Tormel.MainMovesEnabled)
        {
            contexts.game.ReplaceChallengeRemainingMoves(0);
            return;
        }
        var level = entities[^1].startLevel.Value;
        var moves = MovesOnTheMainTrackService.CalculateMoves(level, blocks.Count);
        contexts.game.ReplaceChallengeRemainingMoves(moves);
        contexts.game.ReplaceMovesOnMainTrackInitialMoves(moves);
    }
}
