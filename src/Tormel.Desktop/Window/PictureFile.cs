using SkiaSharp;

namespace Tormel.Desktop.Window;

public static class PictureFile
{
    // Strong compression takes longer than drawing and saves little.
    static readonly SKPngEncoderOptions quick = new(SKPngEncoderFilterFlags.Sub, 4);

    public static void Write(SKImage picture, string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        using var pixels = picture.PeekPixels();
        using var png = pixels.Encode(quick)
            ?? throw new IOException("The picture can't be written as PNG.");
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }
}
