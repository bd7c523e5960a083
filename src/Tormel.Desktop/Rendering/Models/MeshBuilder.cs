using System.Numerics;
using System.Runtime.InteropServices;
using Tormel.Engine.Maths;

namespace Tormel.Desktop.Rendering.Models;

[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, uint Color);

/// <summary>Collects the triangles of a model, one part after the other.</summary>
public sealed class MeshBuilder
{
    readonly List<Vertex> vertices = [];
    readonly List<ushort> indices = [];
    Matrix4x4 placement = Matrix4x4.Identity;
    uint color;

    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<ushort> Indices => CollectionsMarshal.AsSpan(indices);

    /// <summary>Builds a whole model; detail is the number of steps in a rounded corner.</summary>
    public static MeshBuilder Build(ModelData model, int detail)
    {
        var mesh = new MeshBuilder();
        foreach (var part in model.Parts)
            mesh.Add(part, detail);
        return mesh;
    }

    public void Add(ModelPart part, int detail)
    {
        var turn = part.Turn * (MathF.PI / 180);
        placement =
            Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z)
            * Matrix4x4.CreateTranslation(part.At);
        // The fourth byte says how much of the renderer's colour the part takes.
        color = PackedColor.Pack(Color.Parse(part.Color).WithAlpha(part.Tinted ? 1 : 0));
        switch (part.Shape)
        {
            case PartShape.Box:
                BoxShapes.AddRounded(this, part.Size / 2, part.Round, detail);
                break;
            case PartShape.Pillow:
                BoxShapes.AddPillow(this, part.Size / 2, part.Round, detail);
                break;
            case PartShape.Cut:
                CutShape.Add(this, part.Size / 2, part.Round);
                break;
            case PartShape.Drum:
                DrumShape.Add(this, part, detail);
                break;
        }
    }

    public int Point(Vector3 position, Vector3 normal)
    {
        if (vertices.Count == ushort.MaxValue)
            throw new InvalidDataException("A model has more than 65,535 corners.");
        vertices.Add(
            new(
                Vector3.Transform(position, placement),
                Vector3.TransformNormal(normal, placement),
                color
            )
        );
        return vertices.Count - 1;
    }

    /// <summary>Turns the triangle so that it is seen from the side its normals point to.</summary>
    public void Triangle(int a, int b, int c)
    {
        var (p, q, r) = (vertices[a], vertices[b], vertices[c]);
        var across = Vector3.Cross(q.Position - p.Position, r.Position - p.Position);
        if (across.LengthSquared() < 1e-14f)
            return;
        var seen = Vector3.Dot(across, p.Normal + q.Normal + r.Normal) < 0;
        indices.Add((ushort)a);
        indices.Add((ushort)(seen ? b : c));
        indices.Add((ushort)(seen ? c : b));
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Joins points that were added row by row.</summary>
    public void Grid(int first, int rows, int columns)
    {
        for (var row = 0; row < rows - 1; row++)
        for (var column = 0; column < columns - 1; column++)
        {
            var a = first + row * columns + column;
            Quad(a, a + columns, a + columns + 1, a + 1);
        }
    }
}
