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

    /// <summary>
    /// Stands where a shader expects a picture and there is none. Its odd size makes it one of the same kind as most
    /// pictures, so that drivers needn't translate the shader again.
    /// </summary>
    public static unsafe uint Empty(bool levels = false, uint color = 0)
    {
        const int Size = 3;
        var pixels = stackalloc uint[Size * Size];
        new Span<uint>(pixels, Size * Size).Fill(color);
        var texture = Rlgl.LoadTexture(pixels, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
        if (levels)
            AddSmallerVersions(texture, Size, Size);
        else
            Smooth(texture);
        return texture;
    }

    /// <summary>So that the picture stays smooth from afar.</summary>
    public static unsafe void AddSmallerVersions(uint texture, int width, int height)
    {
        var levels = 1;
        Rlgl.GenTextureMipmaps(texture, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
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
