using SkiaSharp;
using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Game.Builder.Stage;

/// <summary>The way to the islands and back leads through clouds: they close from both sides, and part again.</summary>
sealed class CloudCover : LoadingCover
{
    const float Column = 300;
    const float Row = 190;
    const float Radius = 290;

    /// <summary>How uneven the edge is, as a share of the time.</summary>
    const float Unevenness = 0.12f;

    /// <summary>Those at the edge set out so much before those in the middle.</summary>
    const float Lead = 0.35f;

    /// <summary>
    /// Who likes it dark isn't dazzled by a window full of white: the same clouds at dusk. How much red they have tells light from
    /// shade.
    /// </summary>
    static readonly SKPaint dusk = new()
    {
        ColorFilter = SKColorFilter.CreateColorMatrix([
            1.3f,
            0,
            0,
            0,
            -0.82f,
            1.3f,
            0,
            0,
            0,
            -0.87f,
            0.9f,
            0,
            0,
            0,
            -0.12f,
            0,
            0,
            0,
            1,
            0,
        ]),
    };

    public override float Gone => 0.35f;

    protected override float Bleed => 2 * Radius;

    static bool IsNight =>
        Configs.BrisquellWorld.GetWorld(WorldFeature.WorldIndex.Value)!.Sequence[0].IsNight;

    protected override void Draw(SKCanvas canvas)
    {
        if (Closed == 0)
            return;
        var isNight = IsNight;
        var middle = Size.X / 2;
        var random = new RandomService(3);
        var smooth = new SKSamplingOptions(SKFilterMode.Linear);
        var light = Configs.Theme.IsDark() ? dusk : Paints.Fill(Color.White);
        var rows = (int)MathF.Ceiling(Size.Y / Row) + 2;
        var columns = (int)MathF.Ceiling(Size.X / Column) + 2;
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
        {
            var x = (column - 0.5f + row % 2 * 0.5f) * Column + random.Int(-20, 20);
            var y = (row - 0.5f) * Row + random.Int(-16, 16);
            var radius = Radius + random.Int(-20, 30);
            var inwards = 1 - Math.Min(1, MathF.Abs(x - middle) / middle);
            var start = Lead * inwards + random.Float(0, Unevenness);
            var share = Math.Clamp((Closed - start) / (1 - Lead - Unevenness), 0, 1);
            var away = (1 - share) * (middle + 2 * Radius);
            x += x < middle ? -away : away;
            canvas.DrawImage(
                CloudPainter.BallOf(new(default, radius, row / (rows - 1f)), isNight),
                Shapes.Box(x - radius, y - radius, 2 * radius, 2 * radius),
                smooth,
                light
            );
        }
    }
}
