using Raylib_cs;
using Tormel.Desktop.Rendering.Models;

namespace Tormel.Desktop.Rendering;

/// <summary>A model's triangles on the graphics card. All its instances are drawn in one call.</summary>
public sealed unsafe class ModelMesh : IDisposable
{
    const int GlFloat = 0x1406;
    const int GlByte = 0x1401;
    const uint FirstInstanceAttribute = 4;

    readonly uint array;
    readonly uint vertices;
    readonly uint indices;
    readonly int count;

    public ModelMesh(MeshBuilder mesh)
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (void* data = mesh.Vertices)
            vertices = Rlgl.LoadVertexBuffer(data, mesh.Vertices.Length * sizeof(Vertex), false);
        Attribute(0, 3, GlFloat, sizeof(Vertex), 0);
        Attribute(1, 3, GlFloat, sizeof(Vertex), 12);
        Attribute(2, 4, GlByte, sizeof(Vertex), 24);
        count = mesh.Indices.Length;
        fixed (void* data = mesh.Indices)
            indices = Rlgl.LoadVertexBufferElement(data, count * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws a stretch of the frame's instances.</summary>
    public void Draw(uint instances, int first, int number)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.EnableVertexBuffer(instances);
        var start = first * Instance.Bytes;
        for (uint i = 0; i < 4; i++)
            InstanceAttribute(i, GlFloat, start + (int)i * 16);
        for (uint i = 0; i < 3; i++)
            InstanceAttribute(4 + i, GlByte, start + 64 + (int)i * 4);
        InstanceAttribute(7, GlFloat, start + 76);
        for (uint i = 0; i < 2; i++)
            InstanceAttribute(8 + i, GlByte, start + 92 + (int)i * 4);
        Rlgl.DrawVertexArrayElementsInstanced(0, count, null, number);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indices);
    }

    static void InstanceAttribute(uint index, int type, int offset)
    {
        Attribute(FirstInstanceAttribute + index, 4, type, Instance.Bytes, offset);
        Rlgl.SetVertexAttributeDivisor(FirstInstanceAttribute + index, 1);
    }

    static void Attribute(uint index, int parts, int type, int stride, int offset)
    {
        Rlgl.SetVertexAttribute(index, parts, type, type == GlByte, stride, offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
