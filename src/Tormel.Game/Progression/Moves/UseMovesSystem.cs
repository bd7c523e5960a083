namespace Tormel.Game.Progression.Moves;

/// <summary>Every tap on a block uses a move, in whatever level counts them. What a power-up takes out makes no move.</summary>
sealed class UseMovesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.Move.Added(),
        GameMatcher.InvalidMove.Added()
    )
{
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!contexts.game.hasChallengeRemainingMoves)
            return;
        contexts.game.UseMoves(entities.Count);
        if (Configs.Tormel.MainMovesEnabled && LevelService.IsMainTrack)
            MovesSaves.UsedOnLevel[contexts.game.currentLevelMetaData.Level] += entities.Count;
    }
}
