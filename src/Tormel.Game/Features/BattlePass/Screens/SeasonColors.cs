using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>The colours of a season in the theme that is on.</summary>
readonly struct SeasonColors(SeasonLook look)
{
    static readonly Color night = Color.Hex(0x16102E);

    public SeasonLook Look => look;

    static bool IsDark => Configs.Theme.IsDark();

    public Color PaperTop => IsDark ? Color.Lerp(look.Lip, night, 0.62f) : look.PaperTop;
    public Color PaperBottom => IsDark ? Color.Lerp(look.Lip, night, 0.82f) : look.PaperBottom;
    public Color Ink => IsDark ? Color.Lerp(look.PaperTop, Color.White, 0.5f) : look.Ink;
    public Color Tile => IsDark ? Color.Lerp(PaperTop, Color.White, 0.13f) : Color.White;

    /// <summary>The way that is still to go.</summary>
    public Color Rail => Color.Lerp(PaperBottom, Shade, 0.6f);

    /// <summary>Below white tiles.</summary>
    public Color Shade =>
        IsDark
            ? Color.Lerp(PaperTop, Color.White, 0.07f)
            : Color.Lerp(look.PaperBottom, look.Lip, 0.28f);

    /// <summary>Tiles of the second track, a little calmer at night.</summary>
    public Color Extra => IsDark ? Color.Lerp(look.Extra, night, 0.14f) : look.Extra;

    public Color ExtraLip => Color.Lerp(Extra, night, 0.32f);
}
