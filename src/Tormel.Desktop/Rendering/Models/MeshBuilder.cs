using System.Numerics;
using System.Runtime.InteropServices;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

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
    float facing = 1;

    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<ushort> Indices => CollectionsMarshal.AsSpan(indices);

    /// <summary>Builds the parts of a model that are of one finish; detail is the number of steps in a rounded corner.</summary>
    /// <param name="finish">Null for those that wear the renderer's.</param>
    public static MeshBuilder Build(ModelData model, int detail, Finish? finish = null)
    {
        var mesh = new MeshBuilder();
        foreach (var part in model.Parts.Where(p => p.Finish == finish))
            mesh.Add(part, DetailOf(part, detail));
        return mesh;
    }

    /// <summary>The narrow edges of bars and eyes look as round with one step: a third of the corners.</summary>
    static int DetailOf(ModelPart part, int detail) =>
        part.Shape == PartShape.Box && part.Round < 0.075f
            ? Math.Min(detail, detail > 2 ? 2 : 1)
            : detail;

    public void Add(ModelPart part, int detail)
    {
        var turn = part.Turn * (MathF.PI / 180);
        placement =
            Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z)
            * Matrix4x4.CreateTranslation(part.At);
        // The fourth byte says how much of the renderer's colour the part takes.
        color = PackedColor.Pack(Color.Parse(part.Color).WithAlpha(part.Tinted ? 1 : 0));
        facing = part.Inside ? -1 : 1;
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
                Vector3.TransformNormal(normal, placement) * facing,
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
