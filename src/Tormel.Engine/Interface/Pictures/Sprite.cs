using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Pictures;

/// <summary>Something that can be drawn into any rectangle: an icon or a finished picture.</summary>
public abstract class Sprite
{
    /// <summary>The size at which it was made.</summary>
    public abstract Vector2 NativeSize { get; }

    /// <param name="color">Icons of one colour take it; coloured pictures only its alpha.</param>
    public abstract void Draw(SKCanvas canvas, SKRect area, Color color);

    /// <summary>The same for what stands in the window and is drawn in frame after frame.</summary>
    /// <param name="scale">Pixels of the window for one of the canvas.</param>
    public virtual void DrawOften(SKCanvas canvas, SKRect area, Color color, float scale) =>
        Draw(canvas, area, color);
}
