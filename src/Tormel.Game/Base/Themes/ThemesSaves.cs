/*
 * Keeps the chosen theme's id between runs; ThemesService.Load replaces an unknown one.
 */
namespace Tormel.Game.Base.Themes;

public static class ThemesSaves
{
    public static readonly Saved<string> Selected = new(
        "Corvane.Theme.Id",
        ThemesService.DefaultThemeId
    );
}
