using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Tormel.Desktop.Rendering;

/// <summary>A picture on the graphics card that can be drawn into.</summary>
public sealed partial class PictureTarget : IDisposable
{
    const uint ReadFramebuffer = 0x8CA8;
    const uint DrawFramebuffer = 0x8CA9;
    const int ColorAndDepth = 0x4000 | 0x100;

    RenderTexture2D target;

    public int Width { get; }
    public int Height { get; }
    public uint Texture => target.Texture.Id;

    public PictureTarget(int width, int height)
    {
        (Width, Height) = (width, height);
        target = Raylib.LoadRenderTexture(width, height);
        Textures.Smooth(Texture);
    }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    public void End() => Rlgl.DisableFramebuffer();

    /// <summary>Copies it into another one of the same size, with the distances of what is seen.</summary>
    public void CopyTo(PictureTarget other)
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, target.Id);
        Rlgl.BindFramebuffer(DrawFramebuffer, other.target.Id);
        Blit(0, 0, Width, Height, 0, 0, Width, Height, ColorAndDepth);
        Rlgl.DisableFramebuffer();
    }

    /// <summary>Copies it into the rows of a picture in memory; what was drawn lowest comes first.</summary>
    public unsafe void CopyTo(SKBitmap picture, int row)
    {
        var pixels = Rlgl.ReadTexturePixels(
            Texture,
            Width,
            Height,
            PixelFormat.UncompressedR8G8B8A8
        );
        var size = Math.Min(Height, picture.Height - row) * picture.RowBytes;
        Buffer.MemoryCopy(pixels, (byte*)picture.GetPixels() + row * picture.RowBytes, size, size);
        Raylib.MemFree(pixels);
    }

    // The library's own wrapper has lost its parameters.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(
        int fromX,
        int fromY,
        int fromWidth,
        int fromHeight,
        int toX,
        int toY,
        int toWidth,
        int toHeight,
        int what
    );

    public void Dispose() => Raylib.UnloadRenderTexture(target);
}
