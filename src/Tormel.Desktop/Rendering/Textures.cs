using System.Numerics;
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
        if (levels)
            return WithSmallerVersions(new(pixels, Size * Size), Size, Size);
        var texture = Rlgl.LoadTexture(pixels, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
        Smooth(texture);
        return texture;
    }

    /// <summary>
    /// A picture that stays smooth from afar. Its smaller versions are made here: a driver without a graphics card first has
    /// to translate a shader for that, which takes as long as two frames.
    /// </summary>
    public static unsafe uint WithSmallerVersions(ReadOnlySpan<uint> pixels, int width, int height)
    {
        var levels = BitOperations.Log2((uint)Math.Max(width, height)) + 1;
        // All together are a third larger than the first; the smallest ones are at least one pixel wide.
        var all = new uint[pixels.Length + pixels.Length / 3 + 2 * (width + height)];
        pixels.CopyTo(all);
        var (start, end) = (0, pixels.Length);
        for (var (w, h) = (width, height); w > 1 || h > 1; )
        {
            var (halfWidth, halfHeight) = (Math.Max(1, w / 2), Math.Max(1, h / 2));
            Halve(all.AsSpan(start), w, h, all.AsSpan(end), halfWidth, halfHeight);
            (start, end) = (end, end + halfWidth * halfHeight);
            (w, h) = (halfWidth, halfHeight);
        }
        uint texture;
        fixed (uint* data = all)
            texture = Rlgl.LoadTexture(
                data,
                width,
                height,
                PixelFormat.UncompressedR8G8B8A8,
                levels
            );
        Smooth(texture);
        Rlgl.TextureParameters(texture, MinFilter, SmoothBetweenLevels);
        return texture;
    }

    static void Halve(
        ReadOnlySpan<uint> from,
        int width,
        int height,
        Span<uint> to,
        int halfWidth,
        int halfHeight
    )
    {
        var right = width > 1 ? 1 : 0;
        for (var y = 0; y < halfHeight; y++)
        {
            var upper = from.Slice(y * 2 * width, width);
            var lower = from.Slice(Math.Min(y * 2 + 1, height - 1) * width, width);
            var row = to.Slice(y * halfWidth, halfWidth);
            for (var x = 0; x < row.Length; x++)
                row[x] = Between(
                    Between(upper[x * 2], lower[x * 2 + right], 0),
                    Between(upper[x * 2 + right], lower[x * 2], 0),
                    0x01010101
                );
        }
    }

    /// <summary>The middle of two colours, part by part.</summary>
    /// <param name="up">1 in each part that is rounded up.</param>
    static uint Between(uint a, uint b, uint up) =>
        (a & b) + (((a ^ b) & 0xFEFEFEFE) >> 1) + ((a ^ b) & up);

    public static void Smooth(uint texture)
    {
        Rlgl.TextureParameters(texture, MagFilter, Linear);
        Rlgl.TextureParameters(texture, MinFilter, Linear);
        Rlgl.TextureParameters(texture, WrapS, ClampToEdge);
        Rlgl.TextureParameters(texture, WrapT, ClampToEdge);
    }
}
