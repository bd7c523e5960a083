namespace Tormel.Game.Services.Developer;

/// <summary>Presses the first button of every popup that opens, so that the bot comes past it.</summary>
sealed class AutoClosePopups
{
    readonly List<UiButtonBase> buttons = [];

    public void Step()
    {
        if (
            ModalService.Instance.GetTopModalEntity
            is not { hasView: true, isDestroyed: false } modal
        )
            return;
        buttons.Clear();
        modal.view.Value.Node.CollectInChildren(buttons);
        if (buttons.Find(IsReady) is { } button)
            button.OnPointerClick(new PointerEvent());
    }

    static bool IsReady(UiButtonBase button) =>
        button.RespondsToInteraction
        && Host.Current.Interface.Find(button.ScreenRect.Center) is { } hit
        && button.Holds(hit);
}
