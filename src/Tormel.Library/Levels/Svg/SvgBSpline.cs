/*
 * Evaluates one cubic Bézier curve, either at a parameter from 0 to 1 or at a distance from its
 * start. The parameter doesn't advance at an even speed, so distance queries go through a table of
 * summed chord lengths, measured on first use and then kept. Once that table exists, a new value
 * of Iterations reaches it only when EnableDistanceMap is set again.
 */
namespace Tormel.Library.Levels.Svg;

public readonly record struct SplineResult(Vector3 Position, Vector3 Tangent);

/// <summary>A cubic curve that can also be walked by distance.</summary>
public sealed class SvgBSpline(Vector3 p1, Vector3 c1, Vector3 c2, Vector3 p2)
{
    // At each sample how far it is from the start; none until somebody asks.
    float[] distances = [];

    /// <summary>Number of points that the curve is measured by.</summary>
    public int Iterations { get; set; } = 100;

    public float Length => Distances[^1];

    /// <summary>Setting it measures the curve anew.</summary>
    public bool EnableDistanceMap
    {
        get => distances.Length > 0;
        set => distances = value ? Measure() : [];
    }

    float[] Distances => distances.Length > 0 ? distances : distances = Measure();

    public Vector3 EvaluatePosition(float t) => BezierMath.GetPoint(p1, c1, c2, p2, t);

    /// <summary>
    /// The derivative of the curve, not scaled to length 1; it is zero at an end whose control
    /// point coincides with it.
    /// </summary>
    public Vector3 EvaluateTangent(float t)
    {
        t = Math.Clamp(t, 0, 1);
        var u = 1 - t;
        return 3 * u * u * (c1 - p1) + 6 * u * t * (c2 - c1) + 3 * t * t * (p2 - c2);
    }

    public SplineResult Evaluate(float t) => new(EvaluatePosition(t), EvaluateTangent(t));

    /// <summary>Fills the array with evenly spaced points from end to end.</summary>
    public void EvaluatePositions(Vector3[] positions)
    {
        // Even in the parameter, not in distance: five points get 0, 0.25, 0.5, 0.75 and 1. The
        // array needs at least two elements.
        for (var i = 0; i < positions.Length; i++)
            positions[i] = EvaluatePosition(i / (positions.Length - 1f));
    }

    public Bounds GetBounds()
    {
        var samples = Sample();
        var box = new Bounds(samples[0], default);
        foreach (var sample in samples)
            box = box.Encapsulate(sample);
        return box;
    }

    public float DistanceToProgress(float distance)
    {
        // With distances 0, 2, 6 a distance of 3 finds next = 2 and gives (1 + 1/4) / 2 = 0.625.
        // The sample before is still short of the distance, so to - from can't be zero.
        var next = Array.FindIndex(Distances, reached => reached >= distance);
        if (next < 0)
            return 1;
        if (next == 0)
            return 0;
        var (from, to) = (Distances[next - 1], Distances[next]);
        return (next - 1 + (distance - from) / (to - from)) / (Distances.Length - 1);
    }

    public float ProgressToDistance(float progress)
    {
        var place = Math.Clamp(progress, 0, 1) * (Distances.Length - 1);
        // At progress 1 this stays on the last pair, with a weight of 1, instead of reading past
        // the end.
        var before = Math.Min((int)place, Distances.Length - 2);
        return float.Lerp(Distances[before], Distances[before + 1], place - before);
    }

    public Vector3 EvaluatePositionFromDistance(float distance) =>
        EvaluatePosition(DistanceToProgress(distance));

    public SplineResult EvaluateFromDistance(float distance) =>
        Evaluate(DistanceToProgress(distance));

    float[] Measure()
    {
        var samples = Sample();
        var measured = new float[samples.Length];
        for (var i = 1; i < samples.Length; i++)
            measured[i] = measured[i - 1] + Vector3.Distance(samples[i - 1], samples[i]);
        return measured;
    }

    Vector3[] Sample()
    {
        var samples = new Vector3[Math.Max(2, Iterations)];
        EvaluatePositions(samples);
        return samples;
    }
}
