/*
 * Evaluates quadratic curves from three points and cubic ones from four. The float overloads clamp
 * t and do the sums; the vector overloads call them once for each axis with the same t.
 */
using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>
/// Points on curves that leave the first point towards the second and reach the last from the one before it;
/// <c>t</c> runs from 0 to 1.
/// </summary>
public static class BezierMath
{
    public static float GetPoint(float p0, float p1, float p2, float t)
    {
        // A t outside the range gives an end point instead of running on along the curve.
        t = Math.Clamp(t, 0, 1);
        var u = 1 - t;
        // The weights add up to 1: at t = 0.5 they are 0.25, 0.5 and 0.25, so 0, 10, 0 gives 5.
        return u * u * p0 + 2 * u * t * p1 + t * t * p2;
    }

    public static float GetPoint(float p0, float p1, float p2, float p3, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var u = 1 - t;
        // At t = 0.5 the points 0, 10, 10, 0 give 7.5.
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    public static Vector2 GetPoint(Vector2 p0, Vector2 p1, Vector2 p2, float t) =>
        new(GetPoint(p0.X, p1.X, p2.X, t), GetPoint(p0.Y, p1.Y, p2.Y, t));

    public static Vector2 GetPoint(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t) =>
        new(GetPoint(p0.X, p1.X, p2.X, p3.X, t), GetPoint(p0.Y, p1.Y, p2.Y, p3.Y, t));

    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, float t) =>
        new(
            GetPoint(p0.X, p1.X, p2.X, t),
            GetPoint(p0.Y, p1.Y, p2.Y, t),
            GetPoint(p0.Z, p1.Z, p2.Z, t)
        );

    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) =>
        new(
            GetPoint(p0.X, p1.X, p2.X, p3.X, t),
            GetPoint(p0.Y, p1.Y, p2.Y, p3.Y, t),
            GetPoint(p0.Z, p1.Z, p2.Z, p3.Z, t)
        );
}
