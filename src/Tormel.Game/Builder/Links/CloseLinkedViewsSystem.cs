/*
 * On each Execute, carries the destroyed mark across the link between a game entity and its
 * builder entity, whichever of the two got it first.
 */
namespace Tormel.Game.Builder.Links;

/// <summary>A screen or popup and the builder's entity behind it end together.</summary>
sealed class CloseLinkedViewsSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> views = contexts.game.GetGroup(GameMatcher.LinkedBrisquellEntity);

    public void Execute()
    {
        if (views.Count == 0)
            return;
        foreach (var view in views)
        {
            var entity = view.linkedBrisquellEntity.Value;
            // A builder entity that is already disabled counts as ended too, even without the
            // mark.
            if (!entity.isEnabled || entity.isDestroyed)
                view.isDestroyed = true;
            else if (view.isDestroyed)
                entity.isDestroyed = true;
        }
    }
}
