using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Pictures;

/// <summary>How an icon's outline is filled or drawn.</summary>
/// <param name="Color">Null = the colour that the icon is asked for.</param>
sealed record VectorBrush(Color? Color, SKShader? Shader);

/// <summary>One outline of an icon.</summary>
sealed class VectorShape(SKPath path) : IDisposable
{
    public VectorBrush? Fill { get; init; }
    public VectorBrush? Line { get; init; }
    public float LineWidth { get; init; }
    public float Opacity { get; init; } = 1;

    /// <summary>Takes away what was drawn so far instead of drawing.</summary>
    public bool IsCut { get; init; }

    public void Draw(SKCanvas canvas, Color color)
    {
        if (Fill != null)
            Draw(canvas, Paints.Fill(Mix(Fill, color)), Fill);
        if (Line != null)
            Draw(canvas, Paints.Line(Mix(Line, color), LineWidth), Line);
    }

    public void Dispose() => path.Dispose();

    void Draw(SKCanvas canvas, SKPaint paint, VectorBrush brush)
    {
        paint.Shader = brush.Shader;
        paint.BlendMode = IsCut ? SKBlendMode.DstOut : SKBlendMode.SrcOver;
        canvas.DrawPath(path, paint);
        paint.Shader = null;
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    Color Mix(VectorBrush brush, Color asked)
    {
        var color = IsCut || brush.Shader != null ? Color.White : brush.Color ?? asked;
        var faded = IsCut || brush.Color == null ? 1 : asked.A;
        return color.WithAlpha(color.A * faded * Opacity);
    }
}
