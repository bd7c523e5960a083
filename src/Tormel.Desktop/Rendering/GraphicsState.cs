using Raylib_cs;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// The settings of OpenGL that the interface leaves behind as it likes. Raylib remembers its blend mode, so it has
/// to be changed twice to be set at all; each change also takes the shader away.
/// </summary>
public static unsafe class GraphicsState
{
    const int SourceAlpha = 0x0302;
    const int OneMinusSourceAlpha = 0x0303;
    const int Zero = 0;
    const int One = 1;
    const int Sum = 0x8006;

    /// <summary>Call after the interface was drawn, and once after its canvas was made.</summary>
    public static void TakeBack()
    {
        Reset();
        Rlgl.DisableFramebuffer();
    }

    public static void Reset()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.ActiveTextureSlot(0);
    }

    public static void Solid()
    {
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
    }

    /// <summary>Keeps the picture's own alpha at 1, or the interface would show what is behind it.</summary>
    public static void Translucent()
    {
        Rlgl.EnableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.SetBlendFactorsSeparate(SourceAlpha, OneMinusSourceAlpha, Zero, One, Sum, Sum);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Rlgl.DisableDepthMask();
    }

    /// <summary>Waits until everything is drawn, which goes on beside the program: nobody can read a pixel before.</summary>
    public static void Finish() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
}
