using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Drawing;

/// <summary>
/// Brushes and pens for the canvas. Each is one shared object: a canvas copies what it needs, so use it at once and
/// don't keep it.
/// </summary>
public static class Paints
{
    static readonly SKPaint fill = new() { IsAntialias = true, IsDither = true };
    static readonly SKPaint layer = new();
    static readonly SKPaint stroke = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    public static SKPaint Fill(Color color)
    {
        fill.Shader = null;
        fill.MaskFilter = null;
        fill.BlendMode = SKBlendMode.SrcOver;
        fill.ColorF = color.ToSkia();
        return fill;
    }

    public static SKPaint Line(Color color, float width)
    {
        stroke.StrokeWidth = width;
        stroke.ColorF = color.ToSkia();
        return stroke;
    }

    /// <summary>For a layer that is put down with part of its strength.</summary>
    public static SKPaint Fade(float alpha)
    {
        layer.Color = new(0, 0, 0, (byte)MathF.Round(alpha * 255));
        return layer;
    }

    public static SKColorF ToSkia(this Color color) => new(color.R, color.G, color.B, color.A);

    public static SKMatrix ToSkia(this Matrix3x2 m) =>
        new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
