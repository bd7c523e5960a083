namespace Tormel.Library.Maths;

/// <summary>Points and directions on curves. The length of a direction is the speed there.</summary>
public static class Bezier
{
    public static float GetPoint(float p0, float p1, float p2, float t) =>
        BezierMath.GetPoint(p0, p1, p2, t);

    public static Vector2 GetPoint(Vector2 p0, Vector2 p1, Vector2 p2, float t) =>
        BezierMath.GetPoint(p0, p1, p2, t);

    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, float t) =>
        BezierMath.GetPoint(p0, p1, p2, t);

    public static float GetPoint(float p0, float p1, float p2, float p3, float t) =>
        BezierMath.GetPoint(p0, p1, p2, p3, t);

    public static Vector2 GetPoint(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t) =>
        BezierMath.GetPoint(p0, p1, p2, p3, t);

    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) =>
        BezierMath.GetPoint(p0, p1, p2, p3, t);

    /// <summary>With three points the curve goes on beyond its ends.</summary>
    public static Vector3 GetTangent(Vector3 p0, Vector3 p1, Vector3 p2, float t) =>
        2 * (1 - t) * (p1 - p0) + 2 * t * (p2 - p1);

    /// <inheritdoc cref="GetTangent(Vector3, Vector3, Vector3, float)"/>
    public static Vector2 GetTangent(Vector2 p0, Vector2 p1, Vector2 p2, float t) =>
        2 * (1 - t) * (p1 - p0) + 2 * t * (p2 - p1);

    /// <inheritdoc cref="GetTangent(Vector3, Vector3, Vector3, float)"/>
    public static float GetTangent(float p0, float p1, float p2, float t) =>
        2 * (1 - t) * (p1 - p0) + 2 * t * (p2 - p1);

    /// <summary>Which way the curve runs at a point, and how fast.</summary>
    public static Vector3 GetTangent(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var u = 1 - t;
        return 3 * u * u * (p1 - p0) + 6 * u * t * (p2 - p1) + 3 * t * t * (p3 - p2);
    }

    public static Vector2 GetTangent(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t) =>
        GetTangent(new(p0, 0), new(p1, 0), new Vector3(p2, 0), new Vector3(p3, 0), t).ToVector2XY();

    public static float GetTangent(float p0, float p1, float p2, float p3, float t) =>
        GetTangent(new(p0, 0), new(p1, 0), new Vector2(p2, 0), new Vector2(p3, 0), t).X;
}
