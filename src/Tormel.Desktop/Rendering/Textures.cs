using Raylib_cs;

namespace Tormel.Desktop.Rendering;

/// <summary>Texture settings that Raylib leaves to OpenGL's own numbers.</summary>
public static class Textures
{
    const int MagFilter = 0x2800;
    const int MinFilter = 0x2801;
    const int WrapS = 0x2802;
    const int WrapT = 0x2803;
    const int Linear = 0x2601;
    const int SmoothBetweenLevels = 0x2703;
    const int ClampToEdge = 0x812F;

    /// <summary>For textures with smaller versions of themselves.</summary>
    public static void SmoothFromAfar(uint texture)
    {
        Smooth(texture);
        Rlgl.TextureParameters(texture, MinFilter, SmoothBetweenLevels);
    }

    public static void Smooth(uint texture)
    {
        Rlgl.TextureParameters(texture, MagFilter, Linear);
        Rlgl.TextureParameters(texture, MinFilter, Linear);
        Rlgl.TextureParameters(texture, WrapS, ClampToEdge);
        Rlgl.TextureParameters(texture, WrapT, ClampToEdge);
    }
}
