namespace Tormel.Game.Features.Progression.Moves;

/// <summary>A tap on a block that something holds up costs one move more.</summary>
sealed class UseMovesOnInvalidMoveSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.InvalidMove.Added())
{
    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (!game.hasChallengeRemainingMoves || !game.hasLevelType)
            return;
        var isCounted = game.levelType.Value switch
        {
            LevelService.MainTrack => Configs.Tormel.MainMovesEnabled,
            LevelService.Challenge => true,
            _ => false,
        };
        if (isCounted)
            game.UseMoves(UseMovesSystem.CountMoves(entities));
    }
}
