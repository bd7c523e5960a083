using Raylib_cs;
using SkiaSharp;
using Tormel.Engine.Assets;

namespace Tormel.Desktop.Window;

/// <summary>The game's emblem for title bar, task bar and the list of windows. The system takes the size that it needs.</summary>
static class WindowIcon
{
    const string Emblem = "pictures/face.png";

    static readonly int[] sizes = [16, 24, 32, 48, 64, 128, 256];

    /// <summary>Makes the pictures, on any thread. Without the emblem there are none.</summary>
    public static SKBitmap[] Make(Content content)
    {
        // macOS takes it from the program's bundle.
        if (OperatingSystem.IsMacOS() || !content.Exists(Emblem))
            return [];
        using var emblem = SKBitmap.Decode(content.ReadBytes(Emblem));
        return emblem == null ? [] : [.. sizes.Select(size => Shrink(emblem, size))];
    }

    public static unsafe void Show(SKBitmap[] bitmaps)
    {
        if (bitmaps.Length == 0)
            return;
        var images = stackalloc Image[bitmaps.Length];
        for (var i = 0; i < bitmaps.Length; i++)
            images[i] = new()
            {
                Data = (void*)bitmaps[i].GetPixels(),
                Width = sizes[i],
                Height = sizes[i],
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            };
        Raylib.SetWindowIcons(images, bitmaps.Length);
        foreach (var bitmap in bitmaps)
            bitmap.Dispose();
    }

    static SKBitmap Shrink(SKBitmap emblem, int size) =>
        emblem.Resize(
            new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
}
