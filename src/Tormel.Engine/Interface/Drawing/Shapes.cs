/*
 * Extension methods that draw rounded boxes, outlines, gradients and glows on a canvas, with the
 * rectangle helpers they need, y down. The drawing methods borrow the shared paints from Paints,
 * set them up and draw at once, so no two of them can hold the same paint with different settings.
 * Whoever adds a shader also takes it off before it is disposed.
 */
using SkiaSharp;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Drawing;

/// <summary>The shapes that the interface is made of.</summary>
public static class Shapes
{
    public static SKRect Box(float x, float y, float width, float height) =>
        new(x, y, x + width, y + height);

    public static SKRect Inset(this SKRect box, float by) =>
        new(box.Left + by, box.Top + by, box.Right - by, box.Bottom - by);

    public static SKRect Moved(this SKRect box, float x, float y) =>
        new(box.Left + x, box.Top + y, box.Right + x, box.Bottom + y);

    public static void FillBox(this SKCanvas canvas, SKRect box, float radius, Color color) =>
        canvas.DrawRoundRect(box, radius, radius, Paints.Fill(color));

    /// <summary>A line just inside of the box.</summary>
    public static void Outline(
        this SKCanvas canvas,
        SKRect box,
        float radius,
        Color color,
        float width
    )
    {
        // A stroke lies half on each side of its path, so the path moves in by half the width and
        // its corners tighten as much: radius 8 and width 2 give 7, with the outer edge back at 8.
        // Square corners would go negative, hence the 0.
        var inner = Math.Max(0, radius - width / 2);
        canvas.DrawRoundRect(box.Inset(width / 2), inner, inner, Paints.Line(color, width));
    }

    /// <summary>A box that changes its colour from top to bottom, or from left to right.</summary>
    public static void FillBox(
        this SKCanvas canvas,
        SKRect box,
        float radius,
        Color from,
        Color to,
        bool sideways = false
    )
    {
        using var shader = SKShader.CreateLinearGradient(
            new(box.Left, box.Top),
            sideways ? new(box.Right, box.Top) : new(box.Left, box.Bottom),
            [from.ToSkia(), to.ToSkia()],
            null,
            null,
            SKShaderTileMode.Clamp
        );
        // The paint's alpha scales the shader's colours; white leaves the gradient as it was
        // given.
        var paint = Paints.Fill(Color.White);
        paint.Shader = shader;
        canvas.DrawRoundRect(box, radius, radius, paint);
        paint.Shader = null;
    }

    /// <summary>A round light that fades out towards its edge.</summary>
    /// <param name="blend">Screen adds light, which never greys what lies behind.</param>
    public static void Glow(
        this SKCanvas canvas,
        SKPoint center,
        float radius,
        Color color,
        SKBlendMode blend = SKBlendMode.SrcOver
    )
    {
        // Ends in the same colour at alpha 0, so only the strength falls towards the rim, not the
        // hue.
        using var shader = SKShader.CreateRadialGradient(
            center,
            radius,
            [color.ToSkia(), color.WithAlpha(0).ToSkia()],
            null,
            SKShaderTileMode.Clamp
        );
        var paint = Paints.Fill(Color.White);
        paint.Shader = shader;
        paint.BlendMode = blend;
        canvas.DrawCircle(center, radius, paint);
        paint.Shader = null;
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    /// <summary>
    /// Narrows the canvas's present clip until the caller restores it; Element.Paint does so with
    /// RestoreToCount.
    /// </summary>
    public static void ClipBox(this SKCanvas canvas, SKRect box, float radius)
    {
        if (radius <= 0)
        {
            canvas.ClipRect(box);
            return;
        }
        using var round = new SKRoundRect(box, radius);
        canvas.ClipRoundRect(round, antialias: true);
    }
}
