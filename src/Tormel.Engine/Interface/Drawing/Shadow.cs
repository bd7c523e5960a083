using SkiaSharp;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Drawing;

/// <summary>The soft shade under something raised.</summary>
/// <param name="Drop">How far it lies below.</param>
/// <param name="Blur">Width of its soft edge.</param>
public readonly record struct Shadow(float Drop, float Blur, Color Color)
{
    static readonly Dictionary<float, SKMaskFilter> filters = [];

    public void Draw(SKCanvas canvas, SKRect box, float radius)
    {
        var paint = Paints.Fill(Color);
        paint.MaskFilter = Soft(Blur);
        canvas.DrawRoundRect(box.Moved(0, Drop), radius, radius, paint);
        paint.MaskFilter = null;
    }

    /// <summary>Makes the edges of whatever is drawn with it soft over a width.</summary>
    public static SKMaskFilter Soft(float width)
    {
        if (!filters.TryGetValue(width, out var filter))
            filters[width] = filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width / 2);
        return filter;
    }
}
