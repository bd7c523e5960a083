using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Blocks.Camera;

/// <summary>
/// The part of the screen that belongs to the pile. Nothing stands in it, so a pile that fills it touches no button,
/// however it is turned.
/// </summary>
static class PlayArea
{
    /// <summary>Pixels from the column's upper edge. Modes have an interface of their own around the pile.</summary>
    static (float Top, float Bottom) Edges =>
        LevelService.PlayedMode?.PileRoom is var (top, bottom) ? Within(top, bottom)
        : WindowForm.IsWide ? (176, 1676)
        : (390, 1470);

    /// <summary>A pile that is turned is as wide as it is high, so a narrow window leaves it less height as well.</summary>
    static (float Top, float Bottom) Within(float top, float bottom)
    {
        var middle = (top + bottom) / 2;
        var half = Math.Min(bottom - top, Width) / 2;
        return (middle - half, middle + half);
    }

    public static float Width => WindowForm.IsWide ? 1500 : Screen.ColumnWidth;

    public static float Height => Edges.Bottom - Edges.Top;

    /// <summary>From the middle of the screen to the middle of the area, in screen points.</summary>
    public static Vector2 Shift => new(0, Screen.ColumnHeight / 2 - (Edges.Top + Edges.Bottom) / 2);

    /// <summary>The middle of the area, as a screen point.</summary>
    public static Vector2 Center =>
        new Vector2(Screen.ColumnWidth, Screen.ColumnHeight) / 2 + Shift;
}
