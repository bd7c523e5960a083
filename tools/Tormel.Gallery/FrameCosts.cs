/*
 * Prints the median time of a frame, first for an empty window and then for piles of growing size
 * at three quality levels. Print sets up a pile and hands Median a frame to repeat; Median does
 * the timing and WaitForPicture makes it include the drawing. One host and one display serve all
 * measurements, so each pile is removed before the next is built.
 */
using System.Diagnostics;
using System.Globalization;
using Raylib_cs;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>
/// What the start and a frame cost on this machine, beside the least they could: a window that shows nothing, and a
/// frame without blocks.
/// </summary>
static class FrameCosts
{
    const int Frames = 12;

    public static int Run()
    {
        var preview = new Preview("nothing", static _ => { });
        using var host = PreviewHost.Open(preview, isDark: false, 1280, 800);
        using var display = new Display(PreviewHost.Content, 1280, 800);
        Line($"empty window       {Median(ShowNothing), 7:F1} ms a frame");
        foreach (var level in new[] { 0, 3, Quality.Levels.Length - 1 })
        {
            display.Renderer.Quality = Quality.Levels[level];
            Line($"{display.Renderer.Quality}");
            foreach (var blocks in new[] { 0, 50, 250, 1000 })
                Print(host, display, blocks);
        }
        return 0;
    }

    static void Print(Host host, Display display, int blocks)
    {
        var pile = new SamplePile(host.Scene, blocks);
        var cost = Median(() =>
        {
            // The pile turns before each frame, so no two frames in a row show it the same way.
            pile.Turn(1);
            display.Show(host);
        });
        // Read after the timing, so the number belongs to the last frame drawn.
        var calls = display.Renderer.DrawCalls;
        Line($"  {blocks, 5} blocks     {cost, 7:F1} ms a frame, {calls} draw calls");
        pile.Remove();
    }

    static void ShowNothing()
    {
        Rlgl.ClearScreenBuffers();
        Raylib.SwapScreenBuffer();
    }

    static double Median(Action frame)
    {
        var times = new double[Frames];
        // One frame runs untimed, so that work done only the first time stays out of the results.
        frame();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            frame();
            WaitForPicture();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        // The seventh smallest of 12 times, so a few slow frames do not move the result.
        return times[Frames / 2];
    }

    // Drawing goes on beside the program; reading a pixel waits for its end.
    static unsafe void WaitForPicture() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));

    /// <summary>
    /// Takes a FormattableString because a plain string would already have been formatted in the
    /// machine's own culture.
    /// </summary>
    static void Line(FormattableString text) =>
        Console.WriteLine(text.ToString(CultureInfo.InvariantCulture));
}
