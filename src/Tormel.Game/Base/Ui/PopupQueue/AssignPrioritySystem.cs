/*
 * Gives a popup its priority when it gets a modal category: its index in the configured queue or,
 * if unlisted, the count of popups ranked so far.
 */
namespace Tormel.Game.Base.Ui.PopupQueue;

/// <summary>The place in the list is the priority; who isn't listed comes after all that have one already.</summary>
public sealed class AssignPrioritySystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ModalCategory.Added())
{
    readonly Group<GameEntity> ranked = contexts.game.GetGroup(GameMatcher.PopupPriority);

    protected override bool Filter(GameEntity entity) =>
        entity.hasModalCategory && entity.hasAsset && !entity.hasPopupPriority;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!Configs.PopupQueue.Enabled)
            return;
        foreach (var popup in entities)
            if (PlaceOf(popup) is var place and >= 0)
                popup.AddPopupPriority(place);
        // A second pass, so that listed popups of the same batch are already counted. With two
        // ranked, the next unlisted ones get 2, then 3.
        foreach (var popup in entities)
            if (!popup.hasPopupPriority)
                popup.AddPopupPriority(ranked.Count);
    }

    static int PlaceOf(GameEntity popup) =>
        Array.LastIndexOf(Configs.PopupQueue.Queue, popup.asset.Value);
}
