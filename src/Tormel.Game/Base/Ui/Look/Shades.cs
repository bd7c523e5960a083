using SkiaSharp;

namespace Tormel.Game.Base.Ui.Look;

/// <summary>The shadows of the interface: the higher something lies, the further and softer its shadow.</summary>
public static class Shades
{
    const float Rim = 3;

    public static void Panel(SKCanvas canvas, SKRect box, float radius, float height = 1)
    {
        Draw(canvas, box, radius, 28 * height, 64 * height, 0.22f);
        Draw(canvas, box, radius, 6 * height, 14 * height, 0.16f);
    }

    /// <param name="pressed">From 0 to 1: a pressed button lies lower.</param>
    public static void Button(SKCanvas canvas, SKRect box, float radius, float pressed) =>
        Draw(canvas, box, radius, 12 - 8 * pressed, 26 - 16 * pressed, 0.24f);

    /// <summary>On the dark sky, where a shadow shows nothing, a thin light rim sets the chip off.</summary>
    public static void Chip(SKCanvas canvas, SKRect box, float radius)
    {
        Draw(canvas, box, radius, 8, 20, 0.22f);
        if (Configs.Theme.IsDark())
            canvas.FillBox(box.Inset(-Rim), radius + Rim, Color.White.WithAlpha(0.16f));
    }

    public static void Badge(SKCanvas canvas, SKRect box, float radius) =>
        Draw(canvas, box, radius, 4, 8, 0.25f);

    public static void Draw(
        SKCanvas canvas,
        SKRect box,
        float radius,
        float drop,
        float blur,
        float strength
    ) => new Shadow(drop, blur, Configs.Theme.Shadow.WithAlpha(strength)).Draw(canvas, box, radius);
}
