namespace Tormel.Game.Levels.Camera;

/// <summary>The part of the screen that belongs to the pile: below the rank bar, above the power-ups.</summary>
static class PlayArea
{
    // Pixels from the column's upper edge.
    const float Top = 250;
    const float Bottom = 1450;

    public const float Height = Bottom - Top;

    /// <summary>From the middle of the screen to the middle of the area, in screen points.</summary>
    public static Vector2 Shift => new(0, Screen.ColumnHeight / 2 - (Top + Bottom) / 2);

    /// <summary>The middle of the area, as a screen point.</summary>
    public static Vector2 Center =>
        new Vector2(Screen.ColumnWidth, Screen.ColumnHeight) / 2 + Shift;
}
