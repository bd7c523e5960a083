namespace Tormel.Game.Blocks.Taps;

/// <summary>Taps count from the moment at which every block has appeared.</summary>
sealed class BlockFadeInCompleteSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.FadingIn.Removed())
{
    readonly Group<GameEntity> appearing = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.FadingIn).NoneOf(GameMatcher.Destroyed)
    );

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        contexts.game.isAllFadeInComplete = appearing.Count == 0;
        if (contexts.game.allFadeInCompleteEntity is { } complete)
            complete.isCleanUpWithLevel = true;
    }
}
