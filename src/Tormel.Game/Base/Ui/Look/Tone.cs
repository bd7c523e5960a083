using Tormel.Game.Base.Themes;

namespace Tormel.Game.Base.Ui.Look;

/// <summary>
/// A colour by its part in the theme, so that it follows when the theme changes. Inks also follow the ground that
/// they stand on.
/// </summary>
public delegate Color Tone(IThemeConfig theme, IGround? ground);

public static class Tones
{
    /// <summary>Titles and numbers.</summary>
    public static readonly Tone Ink = (theme, ground) => ground?.Ink ?? theme.Ink;

    /// <summary>Captions and longer texts.</summary>
    public static readonly Tone Ink2 = (theme, ground) => ground?.Ink2 ?? theme.Ink2;

    /// <summary>Idle icons, never text.</summary>
    public static readonly Tone Mute = (theme, _) => theme.Mute;
    public static readonly Tone Surface = (theme, _) => theme.Surface;
    public static readonly Tone Well = (theme, ground) => ground?.Well ?? theme.Well;

    /// <summary>Flat rows: sunken on a card, white on the sheet of a screen.</summary>
    public static readonly Tone Inlay = (theme, ground) => ground?.Well ?? theme.Surface;

    /// <summary>The game's own violet for texts and icons, clear on light and on dark cards.</summary>
    public static readonly Tone Accent = (theme, _) =>
        theme.IsDark() ? Color.Lerp(theme.Violet.Top, Color.White, 0.35f) : theme.Violet.Face;

    /// <summary>Texts that warn, clear on light and on dark cards.</summary>
    public static readonly Tone Warning = (theme, _) =>
        theme.IsDark() ? Color.Lerp(theme.Coral.Top, Color.White, 0.25f) : theme.Coral.Face;

    /// <summary>The violet for surfaces that carry white.</summary>
    public static readonly Tone Violet = (theme, _) => theme.Violet.Face;
    public static readonly Tone Sun = (theme, _) => theme.Sun.Top;

    /// <summary>Where a bar begins and ends that has its text on it: sunny under dark ink, violet under white.</summary>
    public static readonly Tone UnderTextStart = (theme, _) =>
        theme.IsDark() ? theme.Violet.Face : theme.Sun.Top;
    public static readonly Tone UnderTextEnd = (theme, _) =>
        theme.IsDark() ? theme.Violet.Top : Color.Hex(0xFF9A2E);
    public static readonly Tone Mint = (theme, _) => theme.Mint.Face;
    public static readonly Tone Coral = (theme, _) => theme.Coral.Face;
    public static readonly Tone Azure = (theme, _) => theme.Azure.Face;
    public static readonly Tone White = (_, _) => Color.White;

    /// <summary>Texts that stand over the sky.</summary>
    public static readonly Tone Sky = (theme, _) => theme.SkyText;

    /// <summary>The colour for an element where it stands now.</summary>
    public static Color For(this Tone tone, Element element)
    {
        var ground = GroundOf(element);
        return tone(ground?.Theme ?? Configs.Theme, ground);
    }

    /// <summary>What an element stands on; null = the sky or a sheet.</summary>
    public static IGround? GroundOf(Element element) =>
        (element.Parent as Element)?.GetInParents<IGround>();

    public static Color Now(this Tone tone) => tone(Configs.Theme, null);
}
