namespace Tormel.Library.Levels.Meshes;

public static class MeshExtension
{
    /// <summary>True if every triangle faces away from the point. That is inside, unless the shape has dents.</summary>
    public static bool IsPointInside(this Mesh mesh, Vector3 point)
    {
        for (var i = 0; i + 2 < mesh.Triangles.Length; i += 3)
        {
            var a = mesh.Vertices[mesh.Triangles[i]];
            var b = mesh.Vertices[mesh.Triangles[i + 1]];
            var c = mesh.Vertices[mesh.Triangles[i + 2]];
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), point - a) > 0)
                return false;
        }
        return true;
    }
}
