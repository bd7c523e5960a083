using System.Numerics;
using SkiaSharp;
using Tormel.Desktop.Window;
using Tormel.Game.Main;
using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>A movement as rows of pictures, each the same time after the one before.</summary>
static class MotionStrip
{
    const int MostColumns = 6;
    const float Shrink = 0.5f;

    public static SKImage Take(Display display, TormelGame game, Moment moment)
    {
        var (host, player) = (game.Host, new Player(game));
        // The edges of the window hold nothing but sky.
        var window = host.Screen.WindowSize;
        var (width, height) = ((int)(window.X * 0.68f * Shrink), (int)(window.Y * Shrink));
        var middle = Middle(window, moment.Closeness);
        var columns = Math.Min(moment.Frames, MostColumns);
        var rows = (moment.Frames + columns - 1) / columns;
        using var paper = SKSurface.Create(new SKImageInfo(width * columns, height * rows));
        for (var i = 0; i < moment.Frames; i++)
        {
            using var picture = display.Photograph(host);
            paper.Canvas.DrawImage(
                picture,
                middle,
                SKRect.Create(i % columns * width, i / columns * height, width, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
            );
            if (moment.GoOn is { } goOn)
                goOn(player);
            else
                host.Run(moment.Interval);
        }
        return paper.Snapshot();
    }

    /// <summary>The pile floats a little above the middle of the window.</summary>
    static SKRect Middle(Vector2 window, float closeness)
    {
        var size = new Vector2(window.X * 0.68f, window.Y) / closeness;
        var corner = (window - size) / 2;
        return SKRect.Create(corner.X, corner.Y * 0.85f, size.X, size.Y);
    }
}
