namespace Tormel.Library.Maths;

public static class Vector2IntExtensions
{
    public static readonly Vector2Int MaxValue = new(int.MaxValue, int.MaxValue);
    public static readonly Vector2Int MinValue = new(int.MinValue, int.MinValue);

    public static Vector2Int PerpendicularClockwise(this Vector2Int v) => new(v.Y, -v.X);

    public static Vector2Int PerpendicularCounterClockwise(this Vector2Int v) => new(-v.Y, v.X);

    /// <summary>One step at most along each axis; a slanting one stays slanting.</summary>
    public static Vector2Int Normalized(this Vector2Int v) => new(Math.Sign(v.X), Math.Sign(v.Y));

    public static Vector2Int SwapAxis(this Vector2Int v) => new(v.Y, v.X);

    public static Vector2 ToVector2(this Vector2Int v) => v;

    public static Vector3 ToVector3XY(this Vector2Int v, float z = 0) => new(v.X, v.Y, z);

    public static Vector3 ToVector3XZ(this Vector2Int v, float y = 0) => new(v.X, y, v.Y);

    public static Vector3 ToVector3YZ(this Vector2Int v, float x = 0) => new(x, v.X, v.Y);

    public static Vector3Int ToVector3IntXY(this Vector2Int v, int z = 0) => new(v.X, v.Y, z);

    public static Vector3Int ToVector3IntXZ(this Vector2Int v, int y = 0) => new(v.X, y, v.Y);

    public static Vector3Int ToVector3IntYZ(this Vector2Int v, int x = 0) => new(x, v.X, v.Y);

    public static Vector2Int Abs(this Vector2Int v) => new(v.X.Abs(), v.Y.Abs());
}
