using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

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
        // Its smaller version is a single pixel.
        const int Pixels = Size * Size + 1;
        var pixels = stackalloc uint[Pixels];
        new Span<uint>(pixels, Pixels).Fill(color);
        var texture = Rlgl.LoadTexture(
            pixels,
            Size,
            Size,
            PixelFormat.UncompressedR8G8B8A8,
            levels ? 2 : 1
        );
        Smooth(texture, hasLevels: levels);
        return texture;
    }

    /// <summary>
    /// A picture that stays smooth from afar. Its smaller versions are made here: some drivers would first translate a
    /// shader for that.
    /// </summary>
    /// <param name="height">Rows from the top that are taken.</param>
    public static unsafe uint WithSmallerVersions(SKPixmap picture, int height)
    {
        var levels = BitOperations.Log2((uint)Math.Max(picture.Width, height)) + 1;
        var sizes = Enumerable
            .Range(0, levels)
            .Select(level =>
                picture.Info.WithSize(
                    Math.Max(1, picture.Width >> level),
                    Math.Max(1, height >> level)
                )
            )
            .ToArray();
        var memory = (byte*)NativeMemory.Alloc((nuint)sizes.Sum(static size => size.BytesSize64));
        var last = new SKPixmap(sizes[0], picture.GetPixels(), picture.RowBytes);
        var place = memory;
        foreach (var size in sizes)
        {
            var next = new SKPixmap(size, (nint)place);
            last.ScalePixels(next, new SKSamplingOptions(SKFilterMode.Linear));
            last.Dispose();
            last = next;
            place += size.BytesSize64;
        }
        last.Dispose();
        var texture = Rlgl.LoadTexture(
            memory,
            picture.Width,
            height,
            PixelFormat.UncompressedR8G8B8A8,
            levels
        );
        NativeMemory.Free(memory);
        Smooth(texture, hasLevels: true);
        return texture;
    }

    public static void Smooth(uint texture, bool hasLevels = false)
    {
        Rlgl.TextureParameters(texture, MagFilter, Linear);
        Rlgl.TextureParameters(texture, MinFilter, hasLevels ? SmoothBetweenLevels : Linear);
        Rlgl.TextureParameters(texture, WrapS, ClampToEdge);
        Rlgl.TextureParameters(texture, WrapT, ClampToEdge);
    }
}
