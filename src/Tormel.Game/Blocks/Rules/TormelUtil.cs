namespace Tormel.Game.Blocks.Rules;

/// <summary>Arithmetic on cells, and the boxes around them.</summary>
public static partial class TormelUtil
{
    /// <summary>The nearest cell. Right between two, the even one wins.</summary>
    public static Vector3Int RoundToInt(Vector3 v) =>
        new(
            (int)Math.Round((double)v.X),
            (int)Math.Round((double)v.Y),
            (int)Math.Round((double)v.Z)
        );

    public static Vector3Int FloorToInt(Vector3 v) =>
        new((int)MathF.Floor(v.X), (int)MathF.Floor(v.Y), (int)MathF.Floor(v.Z));

    public static Vector3Int CeilToInt(Vector3 v) =>
        new((int)MathF.Ceiling(v.X), (int)MathF.Ceiling(v.Y), (int)MathF.Ceiling(v.Z));

    public static Vector3Int Rotate(Vector3Int direction, Quaternion rotation) =>
        RoundToInt(Vector3.Transform(direction, rotation));

    public static Vector3Int RotateAndRound(Vector3Int cell, Quaternion rotation) =>
        Rotate(cell, rotation);

    public static IEnumerable<Vector3Int> Move(IEnumerable<Vector3Int> volume, Vector3Int direction)
    {
        foreach (var cell in volume)
            yield return cell + direction;
    }

    public static Vector3 Rotated(this Vector3 vector, Quaternion rotation, Vector3 pivot) =>
        pivot + Vector3.Transform(vector - pivot, rotation);

    public static Vector3 Rotated(this Vector3 vector, Vector3 angles, Vector3 pivot) =>
        vector.Rotated(Rotations.FromEuler(angles), pivot);

    public static Vector3 Rotated(this Vector3 vector, float x, float y, float z, Vector3 pivot) =>
        vector.Rotated(Rotations.FromEuler(x, y, z), pivot);

    /// <summary>The eight corners, from the lowest on all axes to the highest; z changes fastest.</summary>
    public static Vector3[] GetCorners(Bounds box)
    {
        var corners = new Vector3[8];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = new(
                (i & 4) != 0 ? box.Max.X : box.Min.X,
                (i & 2) != 0 ? box.Max.Y : box.Min.Y,
                (i & 1) != 0 ? box.Max.Z : box.Min.Z
            );
        return corners;
    }

    /// <summary>The smallest box around the cells' middles, so a single cell has no size.</summary>
    public static Bounds GetRealBounds(Vector3Int[] cells)
    {
        if (cells.Length == 0)
            return default;
        var box = cells.GetBounds();
        return Bounds.FromMinMax(box.Min, box.Max);
    }

    /// <summary>Per axis: how far the value lies on the way from a to b, from 0 to 1.</summary>
    public static Vector3 InverseLerpV3(Vector3 a, Vector3 b, Vector3 value) =>
        new(
            InverseLerp(a.X, b.X, value.X),
            InverseLerp(a.Y, b.Y, value.Y),
            InverseLerp(a.Z, b.Z, value.Z)
        );

    /// <summary>Names every value that has a double, but only once.</summary>
    public static IEnumerable<T> FindDuplicates<T>(IEnumerable<T> items) =>
        items.GroupBy(item => item).Where(group => group.Skip(1).Any()).Select(group => group.Key);

    public static HashSet<T> ToHashSet<T>(
        IEnumerable<T> items,
        IEqualityComparer<T>? equality = null
    ) => new(items, equality);

    static float InverseLerp(float a, float b, float value) =>
        a == b ? 0 : Math.Clamp((value - a) / (b - a), 0, 1);
}
