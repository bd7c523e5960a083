using SkiaSharp;

namespace Tormel.Game.Features.Skins.Pictures;

/// <summary>A handful of what flies up when a level is won.</summary>
sealed class WinSprite(string name, ConfettiLook look) : EffectSprite(name)
{
    const int Pieces = 17;

    /// <summary>Size of a piece in cells, for each pixel of its outline.</summary>
    const float Scale = 0.021f;

    readonly SKPath[] shapes = [.. look.Shapes.Select(SKPath.ParseSvgPathData)];

    protected override void DrawShapes(SKCanvas canvas, float alpha)
    {
        var random = new Random(7);
        for (var i = 0; i < Pieces; i++)
        {
            canvas.Save();
            if (look.Rays)
            {
                canvas.Translate(0, -Width * 0.47f);
                canvas.RotateDegrees((i + 0.5f) / Pieces * 150 - 75);
                canvas.Translate(0, 1.1f + 0.7f * random.NextSingle());
                canvas.Scale(0.022f, -0.012f);
            }
            else
            {
                // Spread evenly without standing in rows.
                var (x, y) = (i * 0.618f % 1, (i + 0.5f) / Pieces);
                canvas.Translate(
                    (x - 0.5f) * Width * 0.84f + 0.3f * (random.NextSingle() - 0.5f),
                    (y - 0.5f) * Width * 0.84f + 0.3f * (random.NextSingle() - 0.5f)
                );
                canvas.RotateDegrees(random.Next(-40, 40));
                canvas.Scale(Scale, -Scale);
            }
            var color = look.Colors[i % look.Colors.Length];
            canvas.DrawPath(
                shapes[i % shapes.Length],
                Paints.Fill(color.WithAlpha(alpha * (look.Rays ? 0.8f : 1)))
            );
            canvas.Restore();
        }
    }
}
