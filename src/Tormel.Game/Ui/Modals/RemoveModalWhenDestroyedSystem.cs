/*
 * Takes the Modal flag off destroyed entities, which sets off RemoveModalSystem; ModalFeature adds
 * this system first, so the other can follow in order.
 */
namespace Tormel.Game.Ui.Modals;

sealed class RemoveModalWhenDestroyedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Destroyed.Added())
{
    protected override bool Filter(GameEntity entity) =>
        entity is { isDestroyed: true, isModal: true };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
            entity.isModal = false;
    }
}
