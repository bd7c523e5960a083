/*
 * Adds rounding, moving, measuring and nearest-element search across float and integer vectors.
 * Much of it forwards to the classes for single vector types, so results and edge cases are
 * decided there. The integer searches and distances rely on the conversion to float vectors.
 */
namespace Tormel.Library.Maths;

/// <summary>
/// What all four kinds of vectors share. Conversions that the classes of single vectors have too are plain methods here,
/// so that a call on a vector is never in doubt.
/// </summary>
public static class VectorExtensions
{
    /// <summary>
    /// Goes down below zero as well: -1.2 becomes -2, where a plain cast gives -1. This keeps cells
    /// evenly sized across zero.
    /// </summary>
    public static Vector2Int FloorToVector2Int(this Vector2 v) =>
        new((int)MathF.Floor(v.X), (int)MathF.Floor(v.Y));

    public static Vector2Int FloorToInt(this Vector2 v) => v.FloorToVector2Int();

    /// <summary>
    /// Goes up on both sides of zero: 1.2 becomes 2 and -1.2 becomes -1.
    /// </summary>
    public static Vector2Int CeilToVector2Int(this Vector2 v) =>
        new((int)MathF.Ceiling(v.X), (int)MathF.Ceiling(v.Y));

    public static Vector2Int CeilToInt(this Vector2 v) => v.CeilToVector2Int();

    public static Vector2Int RoundToVector2Int(this Vector2 v) => v.ToVector2IntRounded();

    public static Vector2Int RoundToInt(this Vector2 v) => v.ToVector2IntRounded();

    /// <summary>
    /// Gives the sign of each component and not a length of 1: (-5, 3) becomes (-1, 1).
    /// </summary>
    public static Vector2Int Sign(this Vector2Int v) => v.Normalized();

    /// <summary>
    /// The call inside reaches the extension method in Vector2IntExtensions, since this one has no
    /// this parameter; with one, such calls would be ambiguous.
    /// </summary>
    public static Vector3Int ToVector3IntXY(Vector2Int v, int z = 0) => v.ToVector3IntXY(z);

    public static Vector3Int ToVector3IntXZ(Vector2Int v, int y = 0) => v.ToVector3IntXZ(y);

    public static Vector3 ToVector3XY(Vector2 v, float z = 0) => v.ToVector3XY(z);

    public static Vector3 ToVector3XZ(Vector2 v, float y = 0) => v.ToVector3XZ(y);

    public static Vector2 ToVector2XY(Vector3 v) => v.ToVector2XY();

    public static Vector2 ToVector2XZ(Vector3 v) => v.ToVector2XZ();

    public static Vector2 ToVector2(Vector2Int v) => v;

    /// <summary>
    /// Calls the function once per component, x first, which matters if it keeps state.
    /// </summary>
    public static Vector2 ForEach(this Vector2 v, Func<float, float> change) =>
        new(change(v.X), change(v.Y));

    public static Vector3 ForEach(this Vector3 v, Func<float, float> change) =>
        new(change(v.X), change(v.Y), change(v.Z));

    public static Vector2Int ForEach(this Vector2Int v, Func<int, int> change) =>
        new(change(v.X), change(v.Y));

    public static Vector3Int ForEach(this Vector3Int v, Func<int, int> change) =>
        new(change(v.X), change(v.Y), change(v.Z));

    public static float DistanceTo(this Vector2 a, Vector2 b) => Vector2.Distance(a, b);

    public static float DistanceTo(this Vector3 a, Vector3 b) => Vector3.Distance(a, b);

    /// <summary>
    /// Measured in floats, so coordinates beyond about 16.7 million can lose single units.
    /// </summary>
    public static float DistanceTo(this Vector2Int a, Vector2Int b) => Vector2.Distance(a, b);

    public static float DistanceTo(this Vector3Int a, Vector3Int b) => Vector3.Distance(a, b);

    /// <summary>
    /// Runs only when enumerated, and again on each enumeration, so later changes to the source
    /// show in the result.
    /// </summary>
    public static IEnumerable<Vector2Int> Move(this IEnumerable<Vector2Int> cells, Vector2Int by) =>
        cells.Select(cell => cell + by);

    public static IEnumerable<Vector2> Move(this IEnumerable<Vector2> points, Vector2 by) =>
        points.Select(point => point + by);

    public static Vector2Int Move(this Vector2Int cell, Vector2Int by) => cell + by;

    public static Vector3 Cross(this Vector3 a, Vector3 b) => Vector3.Cross(a, b);

    /// <summary>
    /// For callers that do not need the distance along the line.
    /// </summary>
    public static Vector2 FindClosestPointOnLine(
        this Vector2 point,
        Vector2 lineOrigin,
        Vector2 lineDirection
    ) => point.FindClosestPointOnLine(lineOrigin, lineDirection, out _);

    // Of several that are equally near, the first one counts; without any the result is zero.

    public static Vector2 GetClosestElementToPosition(
        this IEnumerable<Vector2> points,
        Vector2 point
    ) => points.OrderBy(candidate => Vector2.DistanceSquared(candidate, point)).FirstOrDefault();

    /// <summary>
    /// Squared distances sort in the same order as distances and save the root. OrderBy is stable,
    /// which is what keeps the first of equally near cells in front.
    /// </summary>
    public static Vector2Int GetClosestElementToPosition(
        this IEnumerable<Vector2Int> cells,
        Vector2 point
    ) => cells.OrderBy(cell => Vector2.DistanceSquared(cell, point)).FirstOrDefault();

    /// <summary>
    /// The cast picks the overload that takes a Vector2; without it the method would call itself
    /// without end.
    /// </summary>
    public static Vector2Int GetClosestElementToPosition(
        this IEnumerable<Vector2Int> cells,
        Vector2Int point
    ) => cells.GetClosestElementToPosition((Vector2)point);

    public static Vector3Int GetClosestElementToPosition(
        this IEnumerable<Vector3Int> cells,
        Vector3 point
    ) => cells.OrderBy(cell => Vector3.DistanceSquared(cell, point)).FirstOrDefault();

    /// <summary>
    /// Here too the cast leads to the Vector3 overload and prevents endless recursion.
    /// </summary>
    public static Vector3Int GetClosestElementToPosition(
        this IEnumerable<Vector3Int> cells,
        Vector3Int point
    ) => cells.GetClosestElementToPosition((Vector3)point);
}
