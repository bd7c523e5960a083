using SkiaSharp;

namespace Tormel.Game.Builder.Stage;

/// <summary>
/// Paints rows of puffs, white in front and lost in the sky behind. A cloud is painted once for its size and then shown as a
/// picture: so many soft balls take too long for every frame.
/// </summary>
static class CloudPainter
{
    /// <param name="At">From the upper left corner of the closed cells, y down.</param>
    /// <param name="Near">From the last row to the first, up to 1.</param>
    public readonly record struct Puff(SKPoint At, float Radius, float Near);

    /// <summary>All sizes are those of a board with cells so wide.</summary>
    public const float Cell = 166;

    const float Radius = 96;
    const float RowStep = 66;
    const float Detail = 0.75f;

    /// <summary>Balls of so many shades are enough for a cloud that moves.</summary>
    const int Shades = 4;
    const int BallSize = 160;

    /// <summary>How far the puffs reach beyond the closed cells.</summary>
    public const float Margin = 0.76f;

    static readonly Dictionary<(Vector2Int, bool), SKImage> painted = [];
    static readonly Dictionary<(int, bool), SKImage> balls = [];

    static CloudPainter() =>
        Statics.OnReset(static () =>
        {
            foreach (var image in painted.Values.Concat(balls.Values))
                image.Dispose();
            painted.Clear();
            balls.Clear();
        });

    public static SKImage PictureOf(Vector2Int size, bool isNight) =>
        painted.TryGetValue((size, isNight), out var known)
            ? known
            : painted[(size, isNight)] = Paint(size, isNight);

    /// <summary>One puff alone, to be drawn where it has drifted to.</summary>
    public static SKImage BallOf(Puff puff, bool isNight)
    {
        var shade = (int)MathF.Round(puff.Near * (Shades - 1));
        return balls.TryGetValue((shade, isNight), out var known)
            ? known
            : balls[(shade, isNight)] = PaintBall(shade / (Shades - 1f), isNight);
    }

    /// <summary>From the back to the front. The same clouds at every visit.</summary>
    public static IEnumerable<Puff> PuffsOf(Vector2Int size)
    {
        var random = new RandomService(5);
        var rows = (int)(size.Y * Cell / RowStep) + 1;
        var puffs = (int)MathF.Round(size.X * Cell / 142) + 1;
        var step = size.X * Cell / (puffs - 1);
        for (var row = 0; row < rows; row++)
        {
            // In front they end a little before the next open row.
            var y = row * (size.Y * Cell - 78) / (rows - 1);
            for (var i = 0; i < puffs; i++)
            {
                var x = i * step + (row % 2 == 0 ? 0 : step / 2 * (i == puffs - 1 ? -0.4f : 1));
                yield return new(
                    new(x, y + random.Int(-14, 14)),
                    Radius + random.Int(-12, 14),
                    row / (rows - 1f)
                );
            }
        }
    }

    static SKImage Paint(Vector2Int size, bool isNight)
    {
        var (width, height) = ((size.X + 2 * Margin) * Cell, (size.Y + 2 * Margin) * Cell);
        using var surface = SKSurface.Create(
            new SKImageInfo((int)(width * Detail), (int)(height * Detail))
        );
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(Detail);
        canvas.Translate(Margin * Cell, Margin * Cell);
        foreach (var puff in PuffsOf(size))
            DrawPuff(canvas, puff, isNight);
        return surface.Snapshot();
    }

    static SKImage PaintBall(float near, bool isNight)
    {
        using var surface = SKSurface.Create(new SKImageInfo(BallSize, BallSize));
        surface.Canvas.Clear(SKColors.Transparent);
        const float middle = BallSize / 2f;
        DrawPuff(surface.Canvas, new(new(middle, middle), middle - 1, near), isNight);
        return surface.Snapshot();
    }

    static void DrawPuff(SKCanvas canvas, Puff puff, bool isNight)
    {
        var (at, radius) = (puff.At, puff.Radius);
        using var shader = SKShader.CreateRadialGradient(
            new(at.X - radius * 0.25f, at.Y - radius * 0.4f),
            radius * 1.5f,
            [Mix(0xFFFFFF, 0x9FD3FA), Mix(0xF4F8FF, 0x8CC8F6), Mix(0xBCD3FA, 0x6DB4EE)],
            null,
            [0f, 0.5f, 1f],
            SKShaderTileMode.Clamp
        );
        var paint = Paints.Fill(Color.White);
        paint.Shader = shader;
        canvas.DrawCircle(at, radius, paint);
        paint.Shader = null;

        SKColorF Mix(uint front, uint back)
        {
            var (a, b) = (Color.Hex(front), Color.Hex(back));
            if (isNight)
                (a, b) = (
                    Color.Lerp(a, Color.Hex(0xC9B8FF), 0.35f),
                    Color.Lerp(b, Color.Hex(0x5A45B8), 0.8f)
                );
            return Color.Lerp(b, a, 0.93f + 0.07f * puff.Near).ToSkia();
        }
    }
}
