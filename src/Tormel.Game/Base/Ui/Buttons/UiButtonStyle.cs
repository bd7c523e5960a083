using Tormel.Game.Base.Themes;

namespace Tormel.Game.Base.Ui.Buttons;

/// <summary>The look and sound of a button.</summary>
/// <param name="Feedback">Shakes the player's gamepad on each press.</param>
/// <param name="Pitch">Other than 0: the click sounds once more, at this pitch.</param>
public sealed record UiButtonStyle(
    Func<IThemeConfig, ButtonColors> Colors,
    Sound Sound = Sound.Button,
    float Pitch = 0,
    ImpactFeedback Feedback = ImpactFeedback.None
)
{
    /// <summary>The one thing to do next; at most one on a screen.</summary>
    public static readonly UiButtonStyle Sun = new(theme => theme.Sun);
    public static readonly UiButtonStyle Violet = new(theme => theme.Violet);

    /// <summary>Yes, more, collect.</summary>
    public static readonly UiButtonStyle Mint = new(theme => theme.Mint);

    /// <summary>Something is lost by it.</summary>
    public static readonly UiButtonStyle Coral = new(theme => theme.Coral);

    /// <summary>Everything that stays quiet.</summary>
    public static readonly UiButtonStyle Light = new(theme => theme.Light);
}
