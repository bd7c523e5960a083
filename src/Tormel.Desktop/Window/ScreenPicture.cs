using Raylib_cs;
using SkiaSharp;

namespace Tormel.Desktop.Window;

/// <summary>What was just drawn into the window, as a file.</summary>
public static class ScreenPicture
{
    public static unsafe void Save(string file)
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var pixels = Rlgl.ReadScreenPixels(width, height);
        try
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
            using var image = SKImage.FromPixelCopy(info, (nint)pixels);
            using var png = image.Encode(SKEncodedImageFormat.Png, 100);
            using var stream = File.Create(file);
            png.SaveTo(stream);
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }
}
