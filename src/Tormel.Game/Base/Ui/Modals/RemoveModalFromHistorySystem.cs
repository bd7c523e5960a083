/*
 * Takes entities that have lost their Modal flag out of the modal history. Replacing the component
 * with the same collection is what wakes systems that react to ModalHistory, such as
 * TrackTopModalSystem.
 */
namespace Tormel.Game.Base.Ui.Modals;

public sealed class RemoveModalFromHistorySystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Modal.Removed())
{
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        var history = contexts.game.modalHistory.Value;
        foreach (var entity in entities)
            history.Remove(entity);
        contexts.game.ReplaceModalHistory(history);
    }
}
