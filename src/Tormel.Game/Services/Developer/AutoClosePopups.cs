using Tormel.Game.Ui.Modals;

namespace Tormel.Game.Services.Developer;

/// <summary>Leaves every popup and screen that opens, so that the bot comes past it.</summary>
public sealed class AutoClosePopups
{
    readonly List<UiButtonBase> buttons = [];

    /// <summary>What lies on top now, for who wants to know where the bot is.</summary>
    public static string Top =>
        ModalService.Instance.GetTopModalEntity is { hasView: true } modal
            ? modal.view.Value.GetType().Name
            : "";

    public void Step() => Find()?.OnPointerClick(new PointerEvent());

    /// <summary>The button that a player would press to go on, once it can be pressed.</summary>
    public UiButtonBase? Find()
    {
        if (
            ModalService.Instance.GetTopModalEntity
            is not { hasView: true, isDestroyed: false } modal
        )
            return null;
        if (modal.view.Value is AnimatedModalView { WayOut: { } wayOut })
            return IsReady(wayOut) ? wayOut : null;
        buttons.Clear();
        modal.view.Value.Node.CollectInChildren(buttons);
        return buttons.Find(static button => button.IsFirstChoice && IsReady(button))
            ?? buttons.Find(IsReady);
    }

    static bool IsReady(UiButtonBase button) =>
        button.RespondsToInteraction
        && Host.Current.Interface.Find(button.ScreenRect.Center) is { } hit
        && button.Holds(hit);
}
