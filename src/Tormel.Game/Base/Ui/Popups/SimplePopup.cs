namespace Tormel.Game.Base.Ui.Popups;

/// <summary>
/// A popup that says something and takes one answer. Whatever the player presses counts once and closes it, unless the
/// button is told to stay. The back key gives the quiet answer, or the only one.
/// </summary>
public abstract class SimplePopup : Popup
{
    bool isAnswered;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        isAnswered = false;
        base.Link(contexts, entity);
    }

    /// <summary>The yellow button.</summary>
    protected UiButton MainAnswer(string text, Action? action = null, bool stays = false)
    {
        var button = Kit.MainButton(text, Once(action, stays));
        if (!stays)
            WayBack ??= button;
        return button;
    }

    /// <summary>A quiet button below.</summary>
    protected UiButton Answer(string text, Action? action = null) =>
        WayBack = Kit.Button(text, Once(action), UiButtonStyle.Light).Sized(720, 140);

    /// <summary>An answer by a button of another form.</summary>
    protected Action Once(Action? action, bool stays = false) =>
        () =>
        {
            if (isAnswered)
                return;
            isAnswered = !stays;
            try
            {
                action?.Invoke();
            }
            finally
            {
                // It takes no second answer, so it must not stay.
                if (!stays)
                    Close();
            }
        };
}
