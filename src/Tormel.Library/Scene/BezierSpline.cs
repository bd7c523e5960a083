using Tormel.Library.Maths;
using Shared = Tormel.Library.Maths.BezierSpline;

namespace Tormel.Library.Scene;

/// <summary>
/// Curves in a row that move and turn with their node. Their length is always the present one; the evenly spaced points
/// are measured when asked for.
/// </summary>
public sealed class BezierSpline : Behaviour
{
    readonly Shared spline = new();
    float? measuredLength;

    public int StepsPerCurve => spline.StepsPerCurve;

    public int CurveCount => spline.CurveCount;

    public int ControlPointCount => spline.ControlPointCount;

    /// <summary>As measured last, else with the usual number of samples.</summary>
    public float SplineLength => measuredLength ?? spline.SplineLength;

    /// <summary>The distance from one evenly spaced point to the next.</summary>
    public float VertexPathMinDistance { get; set; } = 0.1f;

    /// <summary>How far along the spline each evenly spaced point lies.</summary>
    public IReadOnlyList<float> QuantizedDistances { get; private set; } = [];

    public Vector3 GetControlPoint(int index) => spline.GetControlPoint(index);

    public void SetControlPoint(int index, Vector3 point)
    {
        measuredLength = null;
        spline.SetControlPoint(index, point);
    }

    public BezierControlPointMode GetControlPointMode(int index) =>
        spline.GetControlPointMode(index);

    public void SetControlPointMode(int index, BezierControlPointMode mode)
    {
        measuredLength = null;
        spline.SetControlPointMode(index, mode);
    }

    public void AddCurve()
    {
        measuredLength = null;
        spline.AddCurve();
    }

    public void RemoveCurve()
    {
        measuredLength = null;
        spline.RemoveCurve();
    }

    public Vector3 GetLocalPoint(float t) => spline.GetLocalPoint(t);

    public Vector3 GetGlobalPoint(float t) => Node.ToWorld(spline.GetLocalPoint(t));

    public Vector3 GetTangent(float t) => Node.ToWorld(spline.GetTangent(t)) - Node.Position;

    /// <summary>Upwards for whoever looks along the curve.</summary>
    public static Vector3 GetNormal(Vector3 tangent) =>
        Vector3.Transform(Vector3.UnitY, Rotations.Look(tangent));

    public static Vector3 GetBinormal(Vector3 tangent, Vector3 normal) =>
        Vector3.Cross(normal, tangent);

    /// <summary>Measures it in so many steps a curve, as seen from the front.</summary>
    public float CalculateSplineLength(int stepsPerCurve)
    {
        var steps = CurveCount * stepsPerCurve;
        measuredLength = Enumerable
            .Range(0, Math.Max(0, steps))
            .Sum(step => Distance(GetLocalPoint((float)step / steps), (step + 1f) / steps));
        return measuredLength.Value;
    }

    public float GetTForDistance(float distance) => spline.GetTForDistance(distance);

    /// <summary>The table behind <see cref="GetTForDistance"/> is kept up to date by itself.</summary>
    public void CalculateDistancesLookup() => _ = spline.SplineLength;

    public void Quantize()
    {
        var distances = new float[(int)(SplineLength / VertexPathMinDistance) + 1];
        var last = GetLocalPoint(0);
        for (var i = 1; i < distances.Length; i++)
        {
            var t = GetTForDistance(VertexPathMinDistance * i);
            distances[i] = distances[i - 1] + Distance(last, t);
            last = GetLocalPoint(t);
        }
        QuantizedDistances = distances;
    }

    public void CalculateVertexPath()
    {
        CalculateDistancesLookup();
        Quantize();
    }

    float Distance(Vector3 from, float t)
    {
        var to = GetLocalPoint(t);
        return new Vector2(to.X - from.X, to.Y - from.Y).Length();
    }
}
