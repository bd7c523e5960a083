using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Pictures;

/// <summary>An icon of shapes: sharp at any size. Shapes without a colour of their own take the asked one.</summary>
public sealed class VectorSprite : Sprite, IDisposable
{
    readonly IReadOnlyList<VectorShape> shapes;
    readonly bool hasCuts;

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

    public void Dispose()
    {
        foreach (var shape in shapes)
            shape.Dispose();
    }
}
