using System.Diagnostics;
using System.Globalization;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine;

namespace Tormel.Desktop.Measuring;

/// <summary>
/// What the start and a frame cost on this machine, beside the least they could: a window that shows nothing, and a
/// frame without blocks.
/// </summary>
public sealed class FrameCosts(Host host, GameWindow window)
{
    const int Frames = 12;

    public void Print(TimeSpan start)
    {
        Line($"first picture      {start.TotalMilliseconds, 7:F0} ms after the process began");
        var empty = Median(GameWindow.ShowNothing);
        Line($"empty window       {empty, 7:F1} ms a frame");
        foreach (var quality in new[] { Quality.Full, Quality.Levels[3], Quality.Levels[^1] })
            Print(quality);
    }

    void Print(Quality quality)
    {
        Line($"{quality}");
        window.Renderer.Quality = quality;
        foreach (var blocks in new[] { 0, 50, 250, 1000 })
        {
            var pile = new SamplePile(host.Scene, blocks);
            var cost = Median(() =>
            {
                pile.Turn(1);
                window.Draw();
            });
            Line(
                $"  {blocks, 5} blocks     {cost, 7:F1} ms a frame, {window.Renderer.DrawCalls} draw calls"
            );
            pile.Remove();
        }
    }

    static double Median(Action frame)
    {
        var times = new double[Frames];
        frame();
        var cpu = Process.GetCurrentProcess().TotalProcessorTime;
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            frame();
            GameWindow.WaitForPicture();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Console.Write($"[cpu {(Process.GetCurrentProcess().TotalProcessorTime - cpu).TotalMilliseconds / Frames:F0}] ");
        Array.Sort(times);
        return times[Frames / 2];
    }

    static void Line(FormattableString text) =>
        Console.WriteLine(text.ToString(CultureInfo.InvariantCulture));
}
