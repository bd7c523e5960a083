using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>A line through given points, in order of x; level before the first and after the last.</summary>
public static class Curve
{
    public static float At(IReadOnlyList<Vector2> points, float x)
    {
        if (points.Count == 0)
            return 0;
        var next = 0;
        while (next < points.Count && points[next].X < x)
            next++;
        if (next == 0 || next == points.Count)
            return points[Math.Min(next, points.Count - 1)].Y;
        var (a, b) = (points[next - 1], points[next]);
        return float.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X));
    }
}
