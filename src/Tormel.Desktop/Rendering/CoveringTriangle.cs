using Raylib_cs;

namespace Tormel.Desktop.Rendering;

/// <summary>Lets a shader with the vertices of `screen.vert` fill the whole picture.</summary>
sealed class CoveringTriangle : IDisposable
{
    readonly uint vertices = Rlgl.LoadVertexArray();

    public void Draw()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.EnableVertexArray(vertices);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.EnableColorBlend();
    }

    public void Dispose() => Rlgl.UnloadVertexArray(vertices);
}
