namespace Tormel.Library.Interface;

/// <summary>The column in which the interface lives, in its own pixels whatever the window's size.</summary>
public static class ScreenExtensions
{
    public static Vector2 Size => new(Screen.ColumnWidth, Screen.ColumnHeight);

    public static Vector2 HalfSize => Size / 2;

    public static Vector2 ThirdSize => Size / 3;

    public static Vector2 FourthSize => Size / 4;

    /// <summary>From a point to its shares of the column.</summary>
    public static Vector2 FromScreenToViewPortPosition(Vector2 point) => point / Size;

    public static Vector2 FromViewportToScreenPosition(Vector2 share) => share * Size;
}
