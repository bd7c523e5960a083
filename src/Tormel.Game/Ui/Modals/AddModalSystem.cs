/*
 * Reacts to entities that gain the Modal flag and appends them to the stack of their category, a
 * list held by one app entity per category. The former top is suspended, and of several newcomers
 * only the last is shown.
 */
namespace Tormel.Game.Ui.Modals;

/// <summary>Puts new screens and popups on their stacks; the youngest comes to the top.</summary>
sealed class AddModalSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Modal.Added()),
        IInitializeSystem
{
    public void Initialize()
    {
        // ModalFeature sets the categories in its constructor, so they are there when this runs.
        // Push relies on a holder for each category.
        foreach (var category in contexts.game.modalCategories.Value)
            contexts.app.CreateEntity().AddModalStack(category, []);
    }

    protected override bool Filter(GameEntity entity) =>
        entity is { isModal: true, hasModalCategory: true };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var category in contexts.game.modalCategories.Value)
        {
            var added = entities.FindAll(entity => entity.modalCategory.Value == category);
            if (added.Count > 0)
                Push(category, added);
        }
    }

    void Push(ModalCategory category, List<GameEntity> added)
    {
        var holder = contexts.app.GetEntityWithModalStack(category)!;
        var stack = holder.modalStack.Value;
        if (stack.Count > 0)
        {
            stack[^1].isTopModal = false;
            stack[^1].ReplaceModalState(ModalState.Suspend);
        }
        // With A on the stack and B and C added, in that order of creation, A and B are suspended
        // and C shows as the top.
        added.Sort(static (a, b) => a.creationIndex.CompareTo(b.creationIndex));
        stack.AddRange(added);
        foreach (var entity in added)
            entity.ReplaceModalState(entity == added[^1] ? ModalState.Show : ModalState.Suspend);
        added[^1].isTopModal = true;
        holder.ReplaceModalStack(category, stack);
    }
}
