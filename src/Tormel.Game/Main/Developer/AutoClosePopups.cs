namespace Tormel.Game.Main.Developer;

/// <summary>Gives every screen and popup that opens its plain answer, so that the bot comes past it.</summary>
public static class AutoClosePopups
{
    static readonly PointerEvent press = new();

    /// <summary>False when there is nothing to press now.</summary>
    public static bool Step()
    {
        if (Top?.PlainAnswer is not { } button || !IsReady(button))
            return false;
        button.OnPointerClick(press);
        return true;
    }

    /// <summary>What lies on top and waits.</summary>
    public static ModalStageView? Top =>
        ModalService.Instance.GetTopModalEntity is { hasView: true, isDestroyed: false } modal
            ? modal.view.Value as ModalStageView
            : null;

    static bool IsReady(UiButtonBase button) =>
        button.RespondsToInteraction
        && Host.Current.Interface.Find(button.ScreenRect.Center) is { } hit
        && button.Holds(hit);
}
