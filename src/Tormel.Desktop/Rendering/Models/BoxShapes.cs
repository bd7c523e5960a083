using System.Numerics;

namespace Tormel.Desktop.Rendering.Models;

/// <summary>Shapes that are a box whose six sides were bent.</summary>
public static class BoxShapes
{
    static readonly (Vector3 Across, Vector3 Up, Vector3 Out)[] sides =
    [
        (Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX),
        (Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitX),
        (Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
        (Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitY),
        (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ),
        (Vector3.UnitX, Vector3.UnitY, -Vector3.UnitZ),
    ];

    public static void AddRounded(MeshBuilder mesh, Vector3 half, float radius, int detail)
    {
        var smallest = MathF.Min(half.X, MathF.Min(half.Y, half.Z));
        radius = MathF.Min(radius, smallest - 0.0005f);
        var inner = half - new Vector3(radius);
        var count = detail * 2 + 2;
        foreach (var (across, up, outwards) in sides)
        {
            var first = mesh.Vertices.Length;
            for (var i = 0; i < count; i++)
            for (var j = 0; j < count; j++)
            {
                var point =
                    across * Step(i, detail, Along(inner, across), radius)
                    + up * Step(j, detail, Along(inner, up), radius)
                    + outwards * Along(half, outwards);
                var center = Vector3.Clamp(point, -inner, inner);
                var normal = Vector3.Normalize(point - center);
                mesh.Point(center + normal * radius, normal);
            }
            mesh.Grid(first, count, count);
        }
    }

    /// <summary>With sharp edges.</summary>
    public static void AddPlain(MeshBuilder mesh, Vector3 half)
    {
        foreach (var (across, up, outwards) in sides)
        {
            var first = mesh.Vertices.Length;
            for (var i = -1; i <= 1; i += 2)
            for (var j = -1; j <= 1; j += 2)
                mesh.Point((across * i + up * j + outwards) * half, outwards);
            mesh.Grid(first, 2, 2);
        }
    }

    public static void AddPillow(MeshBuilder mesh, Vector3 half, float softness, int detail)
    {
        // 0 gives a box, 1 a ball.
        var power = 2 / MathF.Max(0.1f, softness);
        var count = detail * 2 + 3;
        foreach (var (across, up, outwards) in sides)
        {
            var first = mesh.Vertices.Length;
            for (var i = 0; i < count; i++)
            for (var j = 0; j < count; j++)
            {
                var point = across * Spread(i, count) + up * Spread(j, count) + outwards;
                var size = MathF.Pow(Sum(Power(Vector3.Abs(point), power)), 1 / power);
                point /= size;
                var slope = Power(Vector3.Abs(point), power - 1) / half;
                var normal = new Vector3(
                    MathF.CopySign(slope.X, point.X),
                    MathF.CopySign(slope.Y, point.Y),
                    MathF.CopySign(slope.Z, point.Z)
                );
                mesh.Point(point * half, Vector3.Normalize(normal));
            }
            mesh.Grid(first, count, count);
        }
    }

    static float Along(Vector3 size, Vector3 axis) => Vector3.Dot(size, Vector3.Abs(axis));

    // Equal angles within the rounded edge, nothing in the flat middle.
    static float Step(int index, int detail, float inner, float radius)
    {
        var fromEdge = index <= detail ? index : detail * 2 + 1 - index;
        var angle = (1 - (float)fromEdge / detail) * MathF.PI / 4;
        var place = inner + radius * MathF.Tan(angle);
        return index <= detail ? -place : place;
    }

    static float Spread(int index, int count) =>
        MathF.Tan((index / (count - 1f) * 2 - 1) * MathF.PI / 4);

    static float Sum(Vector3 v) => v.X + v.Y + v.Z;

    static Vector3 Power(Vector3 v, float power) =>
        new(MathF.Pow(v.X, power), MathF.Pow(v.Y, power), MathF.Pow(v.Z, power));
}
