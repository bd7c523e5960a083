namespace Tormel.Game.Progression.Moves;

/// <summary>Every tap on a block uses a move, in whatever level counts them. What a power-up does is free.</summary>
sealed class UseMovesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.Move.Added(),
        GameMatcher.InvalidMove.Added()
    )
{
    readonly Group<GameEntity> powerUps = contexts.game.GetGroup(GameMatcher.ActivePowerUp);

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!contexts.game.hasChallengeRemainingMoves || powerUps.Count > 0)
            return;
        contexts.game.UseMoves(entities.Count);
        if (Configs.Tormel.MainMovesEnabled && LevelService.IsMainTrack)
            MovesSaves.UsedOnLevel[contexts.game.currentLevelMetaData.Level] += entities.Count;
    }
}
