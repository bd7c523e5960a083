/*
 * Turns the text of a path into a list of scaled points. GeneratePath splits the text into
 * commands, collects their points in drawing units, with curves sampled by AddCurve, and only at
 * the end drops repeated points, scales the rest and flips them. Each command builds on the last
 * point collected, so their order matters.
 */
using System.Text.RegularExpressions;

namespace Tormel.Library.Levels.Svg;

public static partial class SvgParser
{
    // Points closer than this are one point.
    const float SamePoint = 1e-10f;

    /// <summary>Understands absolute moves, lines and cubic curves; other commands leave no trace.</summary>
    public static SvgPath GeneratePath(string pathText, float pointsPerUnit, float scaling)
    {
        var path = new SvgPath();
        var points = new List<Vector2>();
        // The split falls before each letter, so a letter stays together with its numbers.
        var commands = Commands()
            .Split(pathText)
            .Where(piece => !string.IsNullOrWhiteSpace(piece))
            .Select(SvgCommand.Parse)
            .ToArray();
        if (commands.Length == 0)
            throw new FormatException("The path is empty.");
        for (var i = 0; i < commands.Length; i++)
        {
            var (letter, numbers) = commands[i];
            // Of several lines along the same axis only the last end counts.
            if (
                letter is 'H' or 'V'
                && i + 1 < commands.Length
                && commands[i + 1].Command == letter
            )
                continue;
            switch (letter)
            {
                case 'M' or 'L':
                    points.Add(new(numbers[0], numbers[1]));
                    break;
                case 'H':
                    // Keeps the other coordinate of the last point, so a point has to come before
                    // it.
                    points.Add(points[^1] with { X = numbers[0] });
                    break;
                case 'V':
                    points.Add(points[^1] with { Y = numbers[0] });
                    break;
                case 'C':
                    AddCurve(points, numbers, pointsPerUnit);
                    break;
                case 'Z':
                    // Only sets the flag; no closing point is added.
                    path.IsClosed = true;
                    break;
            }
        }
        // Each point is compared with the one before it, the first with the last, so an outline
        // that ends where it began loses its first point. The limit applies to the squared
        // distance after scaling, which means 0.00001 apart. Y is negated because it grows
        // downwards in SVG.
        for (var i = 0; i < points.Count; i++)
            if (
                Vector2.DistanceSquared(points[i], points[(i + points.Count - 1) % points.Count])
                    * scaling
                    * scaling
                >= SamePoint
            )
                path.Points.Add(new Vector2(points[i].X, -points[i].Y) * scaling);
        return path;
    }

    static void AddCurve(List<Vector2> points, float[] numbers, float pointsPerUnit)
    {
        var curve = new SvgBSpline(
            new(points[^1], 0),
            new(numbers[0], numbers[1], 0),
            new(numbers[2], numbers[3], 0),
            new(numbers[4], numbers[5], 0)
        );
        // The count follows the length in drawing units, before scaling: length 4 at 2.5 points
        // per unit gives 10. The first sample repeats the point the curve starts from, which
        // GeneratePath drops later.
        var samples = new Vector3[Math.Max(3, (int)Math.Round(curve.Length * pointsPerUnit))];
        curve.EvaluatePositions(samples);
        points.AddRange(samples.Select(sample => new Vector2(sample.X, sample.Y)));
    }

    [GeneratedRegex("(?=[A-Za-z])")]
    private static partial Regex Commands();
}
