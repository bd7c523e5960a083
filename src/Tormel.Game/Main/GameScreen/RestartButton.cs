using Tormel.Game.Features.MainTrack.Ending;

namespace Tormel.Game.Main.GameScreen;

/// <summary>Begins the level anew, after a question.</summary>
public sealed class RestartButton : UiButton
{
    public RestartButton()
        : base(Kit.Icon("retry", 48))
    {
        SizeDelta = new(96, 104);
        AddClickListener(static _ => RestartPopup.Ask());
    }
}
