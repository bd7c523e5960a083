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

    public override void Draw(SKCanvas canvas, SKRect area, Color color)
    {
        var paint = Paints.Fill(Color.White.WithAlpha(color.A));
        using var tint =
            color.WithAlpha(1) == Color.White
                ? null
                : SKColorFilter.CreateBlendMode(
                    (SKColor)color.WithAlpha(1).ToSkia(),
                    SKBlendMode.Modulate
                );
        paint.ColorFilter = tint;
        canvas.DrawImage(image, area, smooth, paint);
        paint.ColorFilter = null;
    }
}
