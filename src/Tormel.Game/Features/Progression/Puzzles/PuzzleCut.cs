using SkiaSharp;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>How a picture is cut into three times three pieces.</summary>
static class PuzzleCut
{
    public const int Side = 3;

    /// <summary>How far a knob reaches, as a share of a piece.</summary>
    public const float Knob = 0.24f;

    /// <summary>The outline of a piece, from the upper left corner of its own square.</summary>
    /// <param name="pattern">Pictures with different ones have their knobs on other sides.</param>
    public static SKPath Outline(int piece, float size, int pattern)
    {
        var (column, line) = (piece % Side, piece / Side);
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        Edge(path, new(0, 0), new(size, 0), line == 0 ? 0 : -Way(column, line - 1, 1, pattern));
        Edge(
            path,
            new(size, 0),
            new(size, size),
            column == Side - 1 ? 0 : Way(column, line, 0, pattern)
        );
        Edge(
            path,
            new(size, size),
            new(0, size),
            line == Side - 1 ? 0 : Way(column, line, 1, pattern)
        );
        Edge(path, new(0, size), new(0, 0), column == 0 ? 0 : -Way(column - 1, line, 0, pattern));
        path.Close();
        return path.Detach();
    }

    /// <summary>1 when the piece has the knob on its right or lower side, -1 when its neighbour has it.</summary>
    static int Way(int column, int line, int side, int pattern) =>
        (column * 7 + line * 5 + side * 3 + pattern * 11) % 4 < 2 ? 1 : -1;

    /// <param name="knob">1 = outwards, -1 = inwards, 0 = a straight edge of the picture.</param>
    static void Edge(SKPathBuilder path, Vector2 from, Vector2 to, int knob)
    {
        if (knob != 0)
        {
            var along = to - from;
            // Clockwise, so that outwards is to the left.
            var aside = new Vector2(along.Y, -along.X) * knob;
            Curve(0.36f, 0.03f, 0.44f, -0.02f, 0.40f, 0.08f);
            Curve(0.32f, 0.26f, 0.68f, 0.26f, 0.60f, 0.08f);
            Curve(0.56f, -0.02f, 0.64f, 0.03f, 1, 0);

            void Curve(float x1, float y1, float x2, float y2, float x, float y) =>
                path.CubicTo(Spot(x1, y1), Spot(x2, y2), Spot(x, y));

            SKPoint Spot(float x, float y)
            {
                var spot = from + along * x + aside * y;
                return new(spot.X, spot.Y);
            }
        }
        else
            path.LineTo(to.X, to.Y);
    }
}
