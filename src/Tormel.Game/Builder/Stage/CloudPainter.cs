using SkiaSharp;

namespace Tormel.Game.Builder.Stage;

/// <summary>
/// Paints rows of puffs, white in front and lost in the sky behind. A cloud is painted once for its size and then shown as a
/// picture: so many soft balls take too long for every frame.
/// </summary>
static class CloudPainter
{
    const float Cell = 166;
    const float Radius = 96;
    const float RowStep = 66;
    const float Detail = 0.75f;

    /// <summary>How far the puffs reach beyond the closed cells.</summary>
    public const float Margin = 0.76f;

    static readonly Dictionary<(Vector2Int, bool), SKImage> painted = [];

    static CloudPainter() =>
        Statics.OnReset(static () =>
        {
            foreach (var image in painted.Values)
                image.Dispose();
            painted.Clear();
        });

    public static SKImage PictureOf(Vector2Int size, bool isNight) =>
        painted.TryGetValue((size, isNight), out var known)
            ? known
            : painted[(size, isNight)] = Paint(size, isNight);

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
        // The same clouds at every visit.
        var random = new RandomService(5);
        var rows = (int)(size.Y * Cell / RowStep) + 1;
        var puffs = (int)MathF.Round(size.X * Cell / 142) + 1;
        var step = size.X * Cell / (puffs - 1);
        for (var row = 0; row < rows; row++)
        {
            // In front they end a little before the next open row.
            var y = row * (size.Y * Cell - 56) / (rows - 1);
            var near = 0.62f + 0.38f * row / (rows - 1);
            for (var i = 0; i < puffs; i++)
            {
                var x = i * step + (row % 2 == 0 ? 0 : step / 2 * (i == puffs - 1 ? -0.4f : 1));
                DrawPuff(
                    canvas,
                    new(x, y + random.Int(-14, 14)),
                    Radius + random.Int(-12, 14),
                    near,
                    isNight
                );
            }
        }
        return surface.Snapshot();
    }

    static void DrawPuff(SKCanvas canvas, SKPoint at, float radius, float near, bool isNight)
    {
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
            return Color.Lerp(b, a, near).ToSkia();
        }
    }
}
