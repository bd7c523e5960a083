namespace Tormel.Library.Levels;

public static class CustomVector3IntExtensions
{
    public static Vector3Int Sign(this Vector3Int v) =>
        new(Math.Sign(v.X), Math.Sign(v.Y), Math.Sign(v.Z));

    /// <summary>The largest of the three components, whatever their sign.</summary>
    public static int IntMax(this Vector3Int v) =>
        Math.Max(Math.Abs(v.X), Math.Max(Math.Abs(v.Y), Math.Abs(v.Z)));
}
