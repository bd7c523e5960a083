/*
 * Draws a finished bitmap scaled into the asked rectangle, with white paint that carries only the
 * asked alpha, so that the picture keeps its own colours.
 */
using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Pictures;

/// <summary>A finished picture.</summary>
public sealed class ImageSprite(SKImage image) : Sprite
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public override Vector2 NativeSize => new(image.Width, image.Height);

    public override void Draw(SKCanvas canvas, SKRect area, Color color) =>
        canvas.DrawImage(image, area, smooth, Paints.Fill(Color.White.WithAlpha(color.A)));
}
