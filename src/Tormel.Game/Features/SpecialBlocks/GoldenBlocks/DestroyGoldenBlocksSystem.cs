/*
 * When a golden block popup loses its view component, this clears the flag with which
 * CollectGoldenBlock kept collected blocks in sight; it looks at no particular popup, so one
 * removal releases all waiting blocks.
 */
namespace Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

/// <summary>Collected golden blocks go when their popup has closed.</summary>
sealed class DestroyGoldenBlocksSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.GoldenBlockInteractiveCoinMultiplierView.Removed()
    )
{
    readonly Group<GameEntity> collected = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.GoldenBlockToDestroy).NoneOf(GameMatcher.Destroyed)
    );

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var block in collected.GetEntities())
            block.isGoldenBlockToDestroy = false;
    }
}
