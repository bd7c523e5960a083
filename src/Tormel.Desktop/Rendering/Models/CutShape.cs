using System.Numerics;

namespace Tormel.Desktop.Rendering.Models;

/// <summary>A box with a flat cut along every edge and at every corner, each face in one plane.</summary>
public static class CutShape
{
    public static void Add(MeshBuilder mesh, Vector3 half, float depth)
    {
        var inner = half - new Vector3(depth);
        for (var axis = 0; axis < 3; axis++)
        for (var side = -1; side <= 1; side += 2)
            AddFace(mesh, half, inner, axis, side);
        for (var axis = 0; axis < 3; axis++)
        for (var a = -1; a <= 1; a += 2)
        for (var b = -1; b <= 1; b += 2)
            AddEdge(mesh, half, inner, axis, a, b);
        for (var corner = 0; corner < 8; corner++)
            AddCorner(mesh, half, inner, corner);
    }

    static void AddFace(MeshBuilder mesh, Vector3 half, Vector3 inner, int axis, int side)
    {
        var (u, v) = ((axis + 1) % 3, (axis + 2) % 3);
        var normal = Vector3.Zero;
        normal[axis] = side;
        Span<int> corners = stackalloc int[4];
        for (var i = 0; i < 4; i++)
        {
            var point = normal * half;
            point[u] = inner[u] * (i is 0 or 3 ? -1 : 1);
            point[v] = inner[v] * (i < 2 ? -1 : 1);
            corners[i] = mesh.Point(point, normal);
        }
        mesh.Quad(corners[0], corners[1], corners[2], corners[3]);
    }

    static void AddEdge(MeshBuilder mesh, Vector3 half, Vector3 inner, int axis, int a, int b)
    {
        var (u, v) = ((axis + 1) % 3, (axis + 2) % 3);
        var normal = Vector3.Zero;
        normal[u] = a;
        normal[v] = b;
        normal = Vector3.Normalize(normal);
        Span<int> corners = stackalloc int[4];
        for (var i = 0; i < 4; i++)
        {
            var point = Vector3.Zero;
            point[axis] = inner[axis] * (i is 0 or 3 ? -1 : 1);
            point[u] = a * (i < 2 ? half[u] : inner[u]);
            point[v] = b * (i < 2 ? inner[v] : half[v]);
            corners[i] = mesh.Point(point, normal);
        }
        mesh.Quad(corners[0], corners[1], corners[2], corners[3]);
    }

    static void AddCorner(MeshBuilder mesh, Vector3 half, Vector3 inner, int corner)
    {
        var sign = new Vector3(
            (corner & 1) * 2 - 1,
            (corner >> 1 & 1) * 2 - 1,
            (corner >> 2 & 1) * 2 - 1
        );
        var normal = Vector3.Normalize(sign);
        Span<int> points = stackalloc int[3];
        for (var axis = 0; axis < 3; axis++)
        {
            var point = inner * sign;
            point[axis] = half[axis] * sign[axis];
            points[axis] = mesh.Point(point, normal);
        }
        mesh.Triangle(points[0], points[1], points[2]);
    }
}
