namespace Tormel.Game.Base.Ui.Modals;

/// <summary>Takes closed screens and popups off their stacks and brings back what lies below.</summary>
public sealed class RemoveModalSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Modal.Removed())
{
    protected override bool Filter(GameEntity entity) => !entity.isModal;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var category in contexts.game.modalCategories.Value)
        {
            // An entity that is gone has no category any more: it may have been on any stack.
            var removed = entities
                .Where(e => !e.hasModalCategory || e.modalCategory.Value == category)
                .ToArray();
            if (removed.Length > 0)
                Remove(contexts.app.GetEntityWithModalStack(category)!, removed);
        }
    }

    static void Remove(AppEntity holder, GameEntity[] removed)
    {
        var stack = holder.modalStack.Value;
        foreach (var modal in removed)
        {
            if (modal.isEnabled)
            {
                modal.isTopModal = false;
                modal.ReplaceModalState(ModalState.Hide);
            }
            stack.Remove(modal);
        }
        holder.ReplaceModalStack(holder.modalStack.Category, stack);
        if (stack.Count == 0)
            return;
        stack[^1].ReplaceModalState(ModalState.Resume);
        stack[^1].isTopModal = true;
    }
}
