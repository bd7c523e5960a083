namespace Tormel.Game.Blocks.Taps;

/// <summary>Asks for the level's end once its last block is out.</summary>
sealed class BlockCompletionSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.MovedOut.Added())
{
    readonly Group<GameEntity> remaining = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BlockType).NoneOf(GameMatcher.MovedOut)
    );
    readonly Group<GameEntity> gone = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BlockType, GameMatcher.MovedOut)
    );

    protected override bool Filter(GameEntity entity) => entity.isMovedOut;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (
            game.isLevelComplete
            || game.isLevelFailed
            || LevelService.PlayedMode is { IsEndless: true }
        )
            return;
        if (gone.Count > 0 && remaining.Count == 0)
            game.isLevelCompleteRequested = true;
    }
}
