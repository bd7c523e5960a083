using Tormel.Game.Base.Themes;

namespace Tormel.Game.Base.Ui.Look;

/// <summary>A surface that texts stand on and take their colours from. It is white unless it says otherwise.</summary>
public interface IGround
{
    /// <summary>Worn by all that stands on it.</summary>
    IThemeConfig Theme => Configs.Theme;

    Color Ink => Theme.Ink;

    /// <summary>For what matters less.</summary>
    Color Ink2 => Theme.Ink2;

    /// <summary>What is sunken into it, as the track of a bar.</summary>
    Color Well => Theme.Well;
}
