namespace Tormel.Library.Maths;

/// <summary>How the two handles of a joint hang together.</summary>
public enum BezierControlPointMode
{
    Free,

    /// <summary>Both lie on one line through the joint.</summary>
    Aligned,

    /// <summary>They are as far from it too.</summary>
    Mirrored,
}

/// <summary>
/// Curves in a row that share their ends. Every third control point is a joint, the others are handles. Lengths are
/// measured as seen from the front.
/// </summary>
public sealed class BezierSpline
{
    readonly List<Vector3> points = [new(0, 0, 0), new(1, 1, 0), new(2, 1, 0), new(3, 0, 0)];
    readonly List<BezierControlPointMode> modes = [default, default];
    float[]? distances;

    /// <summary>Samples on each curve for measuring it.</summary>
    public int StepsPerCurve { get; init; } = 10;

    public int CurveCount => (points.Count - 1) / 3;
    public int ControlPointCount => points.Count;
    public float SplineLength => Distances[^1];

    public Vector3 GetControlPoint(int index) => points[index];

    /// <summary>A joint takes its handles along; a handle moves the one opposite as the joint's mode wants it.</summary>
    public void SetControlPoint(int index, Vector3 point)
    {
        if (index % 3 == 0)
        {
            var way = point - points[index];
            if (index > 0)
                points[index - 1] += way;
            if (index + 1 < points.Count)
                points[index + 1] += way;
        }
        points[index] = point;
        EnforceMode(index);
    }

    public BezierControlPointMode GetControlPointMode(int index) => modes[(index + 1) / 3];

    public void SetControlPointMode(int index, BezierControlPointMode mode)
    {
        modes[(index + 1) / 3] = mode;
        EnforceMode(index);
    }

    /// <summary>The spline goes on from its last point.</summary>
    public void AddCurve()
    {
        var end = points[^1];
        points.AddRange([
            end + new Vector3(1, 1, 0),
            end + new Vector3(2, 1, 0),
            end + new Vector3(3, 0, 0),
        ]);
        modes.Add(modes[^1]);
        EnforceMode(points.Count - 4);
    }

    /// <summary>Takes the last curve away.</summary>
    public void RemoveCurve()
    {
        points.RemoveRange(points.Count - 3, 3);
        modes.RemoveAt(modes.Count - 1);
        EnforceMode(points.Count - 1);
    }

    /// <summary><paramref name="t"/> runs from 0 to 1 over the whole spline.</summary>
    public Vector3 GetLocalPoint(float t)
    {
        var first = Choose(ref t);
        return Bezier.GetPoint(
            points[first],
            points[first + 1],
            points[first + 2],
            points[first + 3],
            t
        );
    }

    /// <summary>The direction there; its length is the speed.</summary>
    public Vector3 GetTangent(float t)
    {
        var first = Choose(ref t);
        return Bezier.GetTangent(
            points[first],
            points[first + 1],
            points[first + 2],
            points[first + 3],
            t
        );
    }

    /// <summary>Where something is that has gone so far along the spline; its end for whatever is further.</summary>
    public float GetTForDistance(float distance)
    {
        var next = Array.FindIndex(Distances, 1, sample => sample >= distance);
        if (next < 0)
            return 1;
        var share = MathExtensions.Divide(
            distance - Distances[next - 1],
            Distances[next] - Distances[next - 1]
        );
        return (next - 1 + share) / (Distances.Length - 1);
    }

    float[] Distances => distances ??= Measure();

    float[] Measure()
    {
        var sums = new float[CurveCount * StepsPerCurve + 1];
        var last = points[0];
        for (var i = 1; i < sums.Length; i++)
        {
            var point = GetLocalPoint((float)i / (sums.Length - 1));
            sums[i] = sums[i - 1] + new Vector2(point.X - last.X, point.Y - last.Y).Length();
            last = point;
        }
        return sums;
    }

    int Choose(ref float t)
    {
        t = Math.Clamp(t, 0, 1) * CurveCount;
        var curve = Math.Min((int)t, CurveCount - 1);
        t -= curve;
        return curve * 3;
    }

    void EnforceMode(int index)
    {
        distances = null;
        var joint = (index + 1) / 3;
        if (modes[joint] == BezierControlPointMode.Free || joint == 0 || joint == modes.Count - 1)
            return;
        var middle = joint * 3;
        var (kept, moved) = index <= middle ? (middle - 1, middle + 1) : (middle + 1, middle - 1);
        var way = points[middle] - points[kept];
        if (modes[joint] == BezierControlPointMode.Aligned)
            way *= MathExtensions.Divide(
                Vector3.Distance(points[middle], points[moved]),
                way.Length()
            );
        points[moved] = points[middle] + way;
    }
}
