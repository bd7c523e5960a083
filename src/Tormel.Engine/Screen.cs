using System.Numerics;

namespace Tormel.Engine;

/// <summary>
/// The window and the centred column of 1080 x 1920 virtual pixels in it. A screen point is a pixel of that
/// column, origin bottom left, y up; it may lie outside, since the 3D scene fills the window.
/// </summary>
public sealed class Screen
{
    public const float ColumnWidth = 1080;
    public const float ColumnHeight = 1920;

    public static readonly Vector2 Middle = new(ColumnWidth / 2, ColumnHeight / 2);

    /// <summary>Window size in real pixels.</summary>
    public Vector2 WindowSize { get; private set; } = new(1280, 800);

    /// <summary>Real pixels of one virtual pixel.</summary>
    public float Scale { get; private set; } = 800 / ColumnHeight;

    /// <summary>The whole window in screen points; the column is (0, 0, 1080, 1920) in it.</summary>
    public Maths.Rect Area { get; private set; }

    /// <summary>Pictures a second that are enough for the game; 0 = as many as the display shows.</summary>
    public int TargetFrameRate { get; set; }

    /// <summary>The game wants the whole display; whoever shows the window follows.</summary>
    public bool FillsDisplay { get; set; }

    public event Action? Resized;

    public Screen() => Resize(1280, 800);

    public void Resize(int width, int height)
    {
        WindowSize = new(Math.Max(1, width), Math.Max(1, height));
        // A window narrower than the column shrinks it to its width instead.
        Scale = Math.Min(WindowSize.Y / ColumnHeight, WindowSize.X / ColumnWidth);
        var size = WindowSize / Scale;
        Area = new((ColumnWidth - size.X) / 2, (ColumnHeight - size.Y) / 2, size.X, size.Y);
        Resized?.Invoke();
    }

    /// <summary>From window pixels (origin top left) to a screen point.</summary>
    public Vector2 FromWindow(Vector2 pixel) =>
        new(Area.X + pixel.X / Scale, Area.Y + (WindowSize.Y - pixel.Y) / Scale);

    public Vector2 ToWindow(Vector2 point) =>
        new((point.X - Area.X) * Scale, WindowSize.Y - (point.Y - Area.Y) * Scale);
}
