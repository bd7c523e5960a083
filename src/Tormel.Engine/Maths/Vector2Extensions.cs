using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>Angles are degrees from the right, counter-clockwise.</summary>
public static class Vector2Extensions
{
    public static Vector2 SetX(this Vector2 vector, float x) => vector with { X = x };

    public static Vector2 SetY(this Vector2 vector, float y) => vector with { Y = y };

    public static Vector2 DirectionFromAngle(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(cos, sin);
    }

    public static float AngleFromDirection(this Vector2 direction) =>
        float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));

    /// <summary>The angle of the way from one point to another.</summary>
    public static float AngleBetween(this Vector2 from, Vector2 to) =>
        (to - from).AngleFromDirection();

    public static Vector2 Rotate(this Vector2 vector, float degrees)
    {
        var turn = DirectionFromAngle(degrees);
        return new(vector.X * turn.X - vector.Y * turn.Y, vector.X * turn.Y + vector.Y * turn.X);
    }

    /// <summary>Where a thing stands in a row of evenly spaced ones.</summary>
    /// <param name="pivot">Which share of the row lies before the position: 0.5 puts its middle there.</param>
    public static Vector2 GetPositionWithPivotOffset(
        this Vector2 position,
        Vector2 pivot,
        Vector2 delta,
        int count,
        int index
    ) => position + delta * index - pivot * delta * (count - 1);

    /// <summary>A step towards a point that never goes beyond it.</summary>
    public static Vector2 MoveTowards(this Vector2 from, Vector2 target, float maxMoveDistance)
    {
        var distance = Vector2.Distance(from, target);
        return distance <= maxMoveDistance || distance == 0
            ? target
            : from + (target - from) * (maxMoveDistance / distance);
    }

    /// <summary>Where a line that goes on for ever comes closest to a point.</summary>
    /// <param name="distanceFromOrigin">How far along the line that is; below zero behind its origin.</param>
    public static Vector2 FindClosestPointOnLine(
        this Vector2 point,
        Vector2 lineOrigin,
        Vector2 lineDirection,
        out float distanceFromOrigin
    )
    {
        var direction =
            lineDirection.Length() > 1e-5f ? Vector2.Normalize(lineDirection) : Vector2.Zero;
        distanceFromOrigin = Vector2.Dot(point - lineOrigin, direction);
        return lineOrigin + direction * distanceFromOrigin;
    }

    /// <summary>The length of the way from point to point.</summary>
    public static float GetTotalDistance(this IReadOnlyList<Vector2> points)
    {
        var sum = 0f;
        for (var i = 1; i < points.Count; i++)
            sum += Vector2.Distance(points[i - 1], points[i]);
        return sum;
    }
}
