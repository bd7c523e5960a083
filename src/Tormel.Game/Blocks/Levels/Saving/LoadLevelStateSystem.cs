namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>Gives a level that goes on the moves that it had left.</summary>
sealed class LoadLevelStateSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added())
{
    protected override bool Filter(GameEntity entity) =>
        contexts.game
            is {
                hasLevelType: true,
                levelType.Value: LevelService.MainTrack,
                hasLevelStateSave: true
            };

    protected override void Execute(List<GameEntity> entities)
    {
        var moves = contexts.game.levelStateSave.Value.MovesRemaining;
        if (Configs.Tormel.MainMovesEnabled && moves != -1)
            contexts.game.ReplaceChallengeRemainingMoves(moves);
    }
}
