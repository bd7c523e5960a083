namespace Tormel.Game.Levels.Making.Meshes;

public static class MeshExtension
{
    /// <summary>Whether no triangle has the point on its outer side: inside, for a shape without dents.</summary>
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
