/*
 * Reacts when a popup loses its priority and releases the waiting ones with the smallest number.
 * Of 3, 3 and 5, both 3s go together.
 */
namespace Tormel.Game.Base.Ui.PopupQueue;

/// <summary>When a popup has closed, the most important of those that wait may open.</summary>
public sealed class DequeueSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.PopupPriority.Removed())
{
    readonly Group<GameEntity> waiting = contexts.game.GetGroup(GameMatcher.QueuedPopup);

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!Configs.PopupQueue.Enabled || waiting.Count == 0)
            return;
        var first = waiting.Min(static popup => popup.popupPriority.Value);
        // Loops over a copy, because LetGo takes away the component that keeps a popup in this
        // group.
        foreach (var popup in waiting.ToArray())
            if (popup.popupPriority.Value == first)
                popup.LetGo();
    }
}
