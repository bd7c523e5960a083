namespace Tormel.Library.Levels.Meshes;

/// <summary>A closed surface; three indices a triangle.</summary>
public sealed record Mesh(string Name, Vector3[] Vertices, int[] Triangles)
{
    public override string ToString() => Name;
}
