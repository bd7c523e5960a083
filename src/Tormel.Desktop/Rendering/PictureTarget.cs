using System.Runtime.InteropServices;
using Raylib_cs;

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

    /// <summary>Reads the picture back, top row first.</summary>
    public unsafe byte[] Read()
    {
        var data = (byte*)
            Rlgl.ReadTexturePixels(Texture, Width, Height, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new byte[Width * Height * 4];
        var row = Width * 4;
        for (var y = 0; y < Height; y++)
            new Span<byte>(data + (Height - 1 - y) * row, row).CopyTo(pixels.AsSpan(y * row));
        Raylib.MemFree(data);
        return pixels;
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
