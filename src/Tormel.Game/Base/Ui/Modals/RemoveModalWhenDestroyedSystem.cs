/*
 * Clears the Modal flag of a destroyed entity, which in turn sets off RemoveModalSystem and
 * RemoveModalFromHistorySystem, as both react to that removal.
 */
namespace Tormel.Game.Base.Ui.Modals;

public sealed class RemoveModalWhenDestroyedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Destroyed.Added())
{
    protected override bool Filter(GameEntity entity) => entity.isDestroyed && entity.isModal;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
            entity.isModal = false;
    }
}
