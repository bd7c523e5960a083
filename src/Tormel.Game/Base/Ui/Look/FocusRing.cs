using SkiaSharp;

namespace Tormel.Game.Base.Ui.Look;

static class FocusRing
{
    const float Width = 6;

    /// <summary>A yellow line around what the keyboard works on.</summary>
    public static void DrawFocus(
        this SKCanvas canvas,
        SKRect box,
        float radius,
        float distance = 12
    ) => canvas.Outline(box.Inset(-distance), radius + distance, Configs.Theme.Sun.Face, Width);
}
