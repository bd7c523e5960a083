/*
 * Answers which modals are open from a group query and closes them by marking their entities
 * destroyed. The stacks are not touched here: RemoveModalWhenDestroyedSystem and RemoveModalSystem
 * react to the mark and bring back what lay below.
 */
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.Modals;

/// <summary>Which screens and popups are open, and the way to close them.</summary>
public static class ModalService
{
    /// <summary>
    /// An entity counts as open by its category, whether or not it stands on a stack yet.
    /// </summary>
    static Group<GameEntity> Open =>
        Contexts.sharedInstance.game.GetGroup(
            GameMatcher.AllOf(GameMatcher.ModalCategory).NoneOf(GameMatcher.Destroyed)
        );

    public static bool HasAnyModalUi => Open.Count > 0;

    /// <summary>The first one on top of its stack, counted from the second that is open; else the first.</summary>
    public static GameEntity? GetTopModalEntity()
    {
        var open = Open;
        return open.Skip(1).FirstOrDefault(static entity => entity.isTopModal)
            ?? open.FirstOrDefault();
    }

    public static void CloseAllModals(ModalCategory category)
    {
        // GetEntities gives an array, which the loop needs: each entity marked destroyed leaves
        // the group at once.
        foreach (var entity in Open.GetEntities())
            if (entity.modalCategory.Value == category)
                entity.isDestroyed = true;
    }

    public static void CloseAllScreens() => CloseAllModals(ModalCategory.Screen);

    public static void CloseAllPopups() => CloseAllModals(ModalCategory.Popup);

    public static GameEntity? GetModalEntity<T>(ModalCategory? category = null)
        where T : class, IView
    {
        foreach (var entity in Open)
            if (
                entity.hasView
                && entity.view.Value is T
                && (category == null || entity.modalCategory.Value == category)
            )
                return entity;
        return null;
    }

    public static bool HasModal<T>(ModalCategory? category = null)
        where T : class, IView => GetModalEntity<T>(category) != null;

    public static void CloseModal<T>()
        where T : class, IView
    {
        // Closes the first match only; a second modal of the same view type stays open.
        if (GetModalEntity<T>() is { } entity)
            entity.isDestroyed = true;
    }
}
