namespace Tormel.Library.Levels.Meshes;

/// <summary>
/// Fills a mesh with small cubes. Along each row of cubes it notes where the surface is crossed: between the first
/// and the second crossing lies the inside, between the third and the fourth again, and so on.
/// </summary>
public static class Voxelizer
{
    // Rows run a little off the cubes' middles, so that they don't meet the edges of a mesh that was built on a grid.
    static readonly Vector2 aside = new(0.000137f, 0.000291f);

    /// <returns>The middles of the cubes.</returns>
    /// <param name="resolution">Cubes along the longest side of the mesh.</param>
    /// <param name="unit">The length of a cube's edge.</param>
    public static List<Vector3> Fill(Mesh mesh, float resolution, out float unit)
    {
        var min = mesh.Vertices.Aggregate(Vector3.Min);
        var size = mesh.Vertices.Aggregate(Vector3.Max) - min;
        unit = Math.Max(size.X, Math.Max(size.Y, size.Z)) / resolution;
        var voxels = new List<Vector3>();
        for (var x = min.X + unit / 2; x < min.X + size.X; x += unit)
        for (var y = min.Y + unit / 2; y < min.Y + size.Y; y += unit)
        {
            var crossings = FindCrossings(mesh, new Vector2(x, y) + aside * unit);
            for (var z = min.Z + unit / 2; z < min.Z + size.Z; z += unit)
                if (crossings.Count(crossing => crossing < z) % 2 == 1)
                    voxels.Add(new(x, y, z));
        }
        return voxels;
    }

    static List<float> FindCrossings(Mesh mesh, Vector2 row)
    {
        var crossings = new List<float>();
        for (var i = 0; i + 2 < mesh.Triangles.Length; i += 3)
            if (
                FindCrossing(
                    mesh.Vertices[mesh.Triangles[i]],
                    mesh.Vertices[mesh.Triangles[i + 1]],
                    mesh.Vertices[mesh.Triangles[i + 2]],
                    row
                ) is
                { } z
            )
                crossings.Add(z);
        return crossings;
    }

    static float? FindCrossing(Vector3 a, Vector3 b, Vector3 c, Vector2 row)
    {
        var whole = Area(a, b, new(c.X, c.Y));
        if (whole == 0)
            return null;
        var shareC = Area(a, b, row) / whole;
        var shareA = Area(b, c, row) / whole;
        var shareB = 1 - shareA - shareC;
        return shareA < 0 || shareB < 0 || shareC < 0
            ? null
            : a.Z * shareA + b.Z * shareB + c.Z * shareC;
    }

    static float Area(Vector3 from, Vector3 to, Vector2 point) =>
        (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
}
