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
        var ends = new List<(int End, Cover Cover)>();
        foreach (var part in model.Parts.Where(p => p.Finish == finish))
        {
            mesh.Add(part, DetailOf(part, detail, model.FillsCell));
            ends.Add((mesh.indices.Count, new(part, mesh.placement)));
        }
        // Blocks are drawn by the hundred, and most of their trim sticks in the body.
        if (model.FillsCell && ends.Count > 1)
            mesh.LeaveOutHidden(ends);
        return mesh;
    }

    /// <summary>What is small looks as round with fewer corners.</summary>
    /// <returns>0 for sharp edges.</returns>
    static int DetailOf(ModelPart part, int detail, bool isBlock)
    {
        if (
            isBlock
            && detail <= 2
            && part.Shape is PartShape.Box or PartShape.Cut
            && part.Round < (detail == 2 ? 0.07f : 0.1f)
        )
            return 0;
        // Narrow edges of bars and eyes: a third of the corners.
        if (part is { Shape: PartShape.Box, Round: < 0.075f })
            return Math.Min(detail, detail > 2 && part.Round >= 0.045f ? 2 : 1);
        var thickness = MathF.Min(part.Size.X, MathF.Min(part.Size.Y, part.Size.Z));
        return thickness < 0.3f ? Math.Max(1, detail - 1) : detail;
    }

    /// <summary>Drops the triangles of each part that lie within another one, and the corners that nobody needs then.</summary>
    void LeaveOutHidden(List<(int End, Cover Cover)> parts)
    {
        var all = indices.ToArray();
        indices.Clear();
        var own = 0;
        for (var i = 0; i < all.Length; i += 3)
        {
            while (i >= parts[own].End)
                own++;
            var (a, b, c) = (
                vertices[all[i]].Position,
                vertices[all[i + 1]].Position,
                vertices[all[i + 2]].Position
            );
            if (!parts.Exists(part => part != parts[own] && part.Cover.Hides(a, b, c)))
                indices.AddRange(all.AsSpan(i, 3));
        }
        var corners = vertices.ToArray();
        var places = new Dictionary<Vertex, ushort>();
        vertices.Clear();
        for (var i = 0; i < indices.Count; i++)
        {
            var corner = corners[indices[i]];
            if (!places.TryGetValue(corner, out var place))
            {
                places[corner] = place = (ushort)vertices.Count;
                vertices.Add(corner);
            }
            indices[i] = place;
        }
    }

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
            case PartShape.Box or PartShape.Cut when detail == 0:
                BoxShapes.AddPlain(this, part.Size / 2);
                break;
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
