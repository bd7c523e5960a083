/*
 * Sorts newly marked modals by category and pushes them on the stack of that category, which an
 * app entity holds. Initialize creates one empty stack for each category, and Execute relies on
 * finding it. Within one batch the order of creation decides who lies on top.
 */
namespace Tormel.Game.Base.Ui.Modals;

/// <summary>Puts new screens and popups on their stacks. The newest comes on top.</summary>
public sealed class AddModalSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Modal.Added()),
        IInitializeSystem
{
    public void Initialize()
    {
        foreach (var category in contexts.game.modalCategories.Value)
            contexts.app.CreateEntity().AddModalStack(category, []);
    }

    protected override bool Filter(GameEntity entity) => entity.isModal && entity.hasModalCategory;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var category in contexts.game.modalCategories.Value)
        {
            var added = entities
                .Where(entity => entity.modalCategory.Value == category)
                .OrderBy(static entity => entity.creationIndex)
                .ToArray();
            if (added.Length > 0)
                Push(contexts.app.GetEntityWithModalStack(category)!, added);
        }
    }

    static void Push(AppEntity holder, GameEntity[] added)
    {
        var stack = holder.modalStack.Value;
        if (stack.Count > 0)
        {
            stack[^1].isTopModal = false;
            stack[^1].ReplaceModalState(ModalState.Suspend);
        }
        // Only the last of a batch is shown: with A on the stack and B and C added, A and B are
        // suspended and C becomes the top.
        foreach (var modal in added)
            modal.ReplaceModalState(modal == added[^1] ? ModalState.Show : ModalState.Suspend);
        stack.AddRange(added);
        added[^1].isTopModal = true;
        // The list was changed in place, so replacing the component with the same list is what
        // tells its listeners.
        holder.ReplaceModalStack(holder.modalStack.Category, stack);
    }
}
