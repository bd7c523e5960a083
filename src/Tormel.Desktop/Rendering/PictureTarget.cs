using Raylib_cs;
using SkiaSharp;

namespace Tormel.Desktop.Rendering;

/// <summary>A picture on the graphics card that can be drawn into.</summary>
public sealed class PictureTarget : IDisposable
{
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

    /// <summary>Reads the picture back; its first row is the top one, or the lowest where it was drawn upright.</summary>
    public unsafe SKImage Read()
    {
        var pixels = Rlgl.ReadTexturePixels(
            Texture,
            Width,
            Height,
            PixelFormat.UncompressedR8G8B8A8
        );
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var image = SKImage.FromPixelCopy(info, (nint)pixels);
        Raylib.MemFree(pixels);
        return image;
    }

    public void Dispose() => Raylib.UnloadRenderTexture(target);
}
