using SkiaSharp;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>A movement as a row of pictures, each the same time after the one before.</summary>
sealed class MotionStrip(Display display, Host host, Preview preview)
{
    const int Columns = 4;
    const float Shrink = 0.5f;

    public SKImage Take()
    {
        var size = host.Screen.WindowSize * Shrink;
        var rows = (preview.Frames + Columns - 1) / Columns;
        using var paper = SKSurface.Create(
            new SKImageInfo((int)size.X * Columns, (int)size.Y * rows)
        );
        for (var i = 0; i < preview.Frames; i++)
        {
            host.Run(i == 0 ? preview.Seconds : preview.Interval);
            using var picture = display.Photograph(host);
            var corner = new SKPoint(i % Columns * size.X, i / Columns * size.Y);
            paper.Canvas.DrawImage(
                picture,
                SKRect.Create(corner, new(size.X, size.Y)),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
            );
        }
        return paper.Snapshot();
    }
}
