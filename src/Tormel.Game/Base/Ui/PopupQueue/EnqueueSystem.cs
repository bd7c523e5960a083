/*
 * Reacts when a popup gets its priority and holds it back if another ranked one goes before it.
 * Hold takes its category, asset and modal flag but leaves the priority, so that it still counts
 * here and DequeueSystem can compare it.
 */
namespace Tormel.Game.Base.Ui.PopupQueue;

/// <summary>Takes from a popup what would open it, while a more important one is there.</summary>
public sealed class EnqueueSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.PopupPriority.Added())
{
    readonly Group<GameEntity> ranked = contexts.game.GetGroup(GameMatcher.PopupPriority);

    protected override bool Filter(GameEntity entity) =>
        entity
            is {
                hasPopupPriority: true,
                hasModalCategory: true,
                hasQueuedPopup: false,
                hasView: false
            };

    protected override void Execute(List<GameEntity> entities)
    {
        if (!Configs.PopupQueue.Enabled)
            return;
        foreach (var popup in entities)
            if (ranked.Any(other => other != popup && GoesBefore(other, popup)))
                popup.Hold();
    }

    /// <summary>
    /// Equal numbers hold nobody back, unless the setting is on and the other has a view.
    /// </summary>
    static bool GoesBefore(GameEntity other, GameEntity popup) =>
        other.popupPriority.Value < popup.popupPriority.Value
        || (Configs.PopupQueue.ForceEnqueueWhenAnotherPopupIsOpen && other.hasView);
}
