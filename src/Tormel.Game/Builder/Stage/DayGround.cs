using Tormel.Game.Base.Themes;

namespace Tormel.Game.Builder.Stage;

/// <summary>Islands look the same in both themes of the game, and so does what stands over them.</summary>
sealed class DayGround : Element, IGround
{
    public IThemeConfig Theme => ThemesService.Day;

    public DayGround()
        : base("day") => Fill();
}
