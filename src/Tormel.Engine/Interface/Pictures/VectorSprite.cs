using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Pictures;

/// <summary>An icon of shapes: sharp at any size. Shapes without a colour of their own take the asked one.</summary>
public sealed class VectorSprite : Sprite, IDisposable
{
    /// <summary>Kept pictures have this many pixels for one of the window, in each direction: they stay sharp wherever they stand.</summary>
    const float Fineness = 2;

    /// <summary>What is larger would take more memory than it saves time.</summary>
    const int LargestKept = 1024;

    /// <summary>In a window that changes its size, icons are asked for in ever new ones.</summary>
    const int MostKept = 12;

    /// <summary>Lines may reach a little beyond the icon's own box: room for that on each side, as a share of it.</summary>
    const float Rim = 0.05f;

    /// <summary>The same as a share of the picture with its rim.</summary>
    const float Margin = Rim / (1 + 2 * Rim);

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.None);

    readonly IReadOnlyList<VectorShape> shapes;
    readonly bool hasCuts;
    readonly Dictionary<(int Width, int Height, Color), SKImage> kept = [];

    public override Vector2 NativeSize { get; }

    internal VectorSprite(Vector2 size, IReadOnlyList<VectorShape> shapes)
    {
        NativeSize = size;
        this.shapes = shapes;
        hasCuts = shapes.Any(static shape => shape.IsCut);
    }

    public override void Draw(SKCanvas canvas, SKRect area, Color color)
    {
        var depth = canvas.Save();
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width / NativeSize.X, area.Height / NativeSize.Y);
        // Cuts go through the icon only, not through what lies below it.
        if (hasCuts)
            canvas.SaveLayer(null);
        foreach (var shape in shapes)
            shape.Draw(canvas, color);
        canvas.RestoreToCount(depth);
    }

    /// <summary>Outlines take long to fill, so they are filled once and kept as pixels.</summary>
    public override void DrawOften(SKCanvas canvas, SKRect area, Color color, float scale)
    {
        area.Inflate(area.Width * Rim, area.Height * Rim);
        var width = (int)MathF.Ceiling(area.Width * scale * Fineness);
        var height = (int)MathF.Ceiling(area.Height * scale * Fineness);
        if (width < 1 || height < 1)
            return;
        if (Math.Max(width, height) > LargestKept)
        {
            area.Inflate(area.Width * -Margin, area.Height * -Margin);
            Draw(canvas, area, color);
            return;
        }
        var image = Keep(width, height, color.WithAlpha(1));
        canvas.DrawImage(image, area, smooth, Paints.Fill(Color.White.WithAlpha(color.A)));
    }

    SKImage Keep(int width, int height, Color color)
    {
        if (kept.TryGetValue((width, height, color), out var image))
            return image;
        if (kept.Count == MostKept)
            Forget();
        using var paper = SKSurface.Create(
            new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul)
        );
        var box = SKRect.Create(width, height);
        box.Inflate(width * -Margin, height * -Margin);
        Draw(paper.Canvas, box, color);
        return kept[(width, height, color)] = paper.Snapshot();
    }

    void Forget()
    {
        foreach (var image in kept.Values)
            image.Dispose();
        kept.Clear();
    }

    public void Dispose()
    {
        Forget();
        foreach (var shape in shapes)
            shape.Dispose();
    }
}
