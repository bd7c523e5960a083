/*
 * Reacts to entities that lost the Modal flag, takes them off their stack and gives the entity
 * then on top the flag and the Resume state.
 */
namespace Tormel.Game.Ui.Modals;

/// <summary>Takes closed screens and popups off their stacks and brings back what lay below.</summary>
sealed class RemoveModalSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Modal.Removed())
{
    protected override bool Filter(GameEntity entity) => !entity.isModal;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var category in contexts.game.modalCategories.Value)
        {
            // An entity without a category is tried on each stack; removing it from a list that
            // lacks it does nothing.
            var removed = entities.FindAll(entity =>
                !entity.hasModalCategory || entity.modalCategory.Value == category
            );
            if (removed.Count > 0)
                Remove(category, removed);
        }
    }

    void Remove(ModalCategory category, List<GameEntity> removed)
    {
        var holder = contexts.app.GetEntityWithModalStack(category)!;
        var stack = holder.modalStack.Value;
        foreach (var entity in removed)
        {
            // Components may only be changed while the entity is still enabled.
            if (entity.isEnabled)
            {
                entity.isTopModal = false;
                entity.ReplaceModalState(ModalState.Hide);
            }
            stack.Remove(entity);
        }
        holder.ReplaceModalStack(category, stack);
        if (stack.Count == 0)
            return;
        // With A below B, closing B makes A the top, and its view resumes instead of showing
        // afresh.
        stack[^1].isTopModal = true;
        stack[^1].ReplaceModalState(ModalState.Resume);
    }
}
