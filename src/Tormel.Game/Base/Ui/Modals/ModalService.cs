/*
 * Answers which screens and popups are open and closes them by marking their entities destroyed.
 * All questions go to one group of entities that have a category and aren't destroyed, so nothing
 * has to be registered here. Start must run before Instance is read, and it also lets TimerService
 * ask whether anything is open.
 */
namespace Tormel.Game.Base.Ui.Modals;

/// <summary>Knows what is open and closes it.</summary>
public sealed class ModalService
{
    static ModalService? instance;

    readonly Group<GameEntity> modals;

    /// <summary>
    /// After a reset, Instance throws until Start has run again, instead of returning a service
    /// bound to the former contexts.
    /// </summary>
    static ModalService() => Statics.OnReset(() => instance = null);

    ModalService(Contexts contexts) =>
        modals = contexts.game.GetGroup(
            GameMatcher.AllOf(GameMatcher.ModalCategory).NoneOf(GameMatcher.Destroyed)
        );

    public static ModalService Instance =>
        instance ?? throw new InvalidOperationException("There are no screens and popups yet.");

    public static void Start(Contexts contexts)
    {
        var service = instance = new ModalService(contexts);
        TimerService.Instance.IsModalUiOpen = () => service.HasAnyModalUi;
    }

    public bool HasAnyModalUi => modals.Count > 0;

    public bool HasAnyEnabledModalUi => modals.Any(static modal => !modal.isDestroyed);

    /// <summary>The first one on top of its stack, the oldest coming last.</summary>
    public GameEntity? GetTopModalEntity =>
        modals.Skip(1).FirstOrDefault(static modal => modal.isTopModal) ?? modals.FirstOrDefault();

    public void CloseAllModals(ModalCategory category)
    {
        // Marking a modal destroyed takes it out of the group, so the loop runs over a copy.
        foreach (var modal in modals.ToArray())
            if (modal.modalCategory.Value == category)
                modal.isDestroyed = true;
    }

    public void CloseAllScreens() => CloseAllModals(ModalCategory.Screen);

    public void CloseAllPopups() => CloseAllModals(ModalCategory.Popup);

    /// <summary>Closes all popups that a player could leave; what waits for an answer goes on waiting.</summary>
    public void LeavePopups()
    {
        // A popup that has no view yet can't be asked whether it needs an answer and is closed
        // too. The ModalPopup category is left alone.
        foreach (var modal in modals.ToArray())
            if (
                modal.modalCategory.Value == ModalCategory.Popup
                && !(modal.hasView && modal.view.Value is ModalStageView { NeedsAnswer: true })
            )
                modal.isDestroyed = true;
    }

    /// <summary>The first open one that is shown by a view of a kind.</summary>
    public GameEntity? GetModalEntity<T>(ModalCategory? category = null)
        where T : class, IView
    {
        // A modal is found only once it has its view, so HasModal<T> and the other typed questions
        // answer no until then. T may also be a base class or an interface of the view.
        foreach (var modal in modals)
            if (
                modal.hasView
                && modal.view.Value is T
                && (category == null || modal.modalCategory.Value == category)
            )
                return modal;
        return null;
    }

    /// <summary>
    /// Goes by the asset name and not by the view, so it also finds a modal whose view doesn't
    /// exist yet.
    /// </summary>
    public bool HasModal(string asset) =>
        modals.Any(modal => modal.hasAsset && modal.asset.Value == asset);

    public GameEntity? GetScreenEntity<T>()
        where T : class, IView => GetModalEntity<T>(ModalCategory.Screen);

    public GameEntity? GetPopupEntity<T>()
        where T : class, IView => GetModalEntity<T>(ModalCategory.Popup);

    public bool HasModal<T>(ModalCategory? category = null)
        where T : class, IView => GetModalEntity<T>(category) != null;

    public bool HasScreen<T>()
        where T : class, IView => GetScreenEntity<T>() != null;

    public bool HasPopup<T>()
        where T : class, IView => GetPopupEntity<T>() != null;

    public void CloseModal<T>()
        where T : class, IView
    {
        // Closes only the first match in the group, whatever its category, and does nothing if
        // there is none.
        if (GetModalEntity<T>() is { } modal)
            modal.isDestroyed = true;
    }
}
