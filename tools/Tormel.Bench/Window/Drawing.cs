using System.Diagnostics;
using Raylib_cs;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Scenes;

namespace Tormel.Bench.Window;

/// <summary>What a picture of a turning pile costs, beside one without blocks and an empty window.</summary>
sealed class Drawing : ISection
{
    const int Frames = 15;

    public string Name => "Drawing a frame of 1280 x 800";

    public string Floor => "the sky without a pile";

    public string Rest =>
        "light, shadow and arrows of every pixel that a block covers: without a graphics card the processor paints them";

    public void Run(Report report)
    {
        using var host = new Host(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        using var display = new Display(host.Content, 1280, 800);
        var empty = Median(ShowNothing);
        Measure(report, host, display, "best look", Quality.Full, empty);
        Measure(report, host, display, "plainest look", Quality.Levels[^1], empty);
    }

    static void Measure(
        Report report,
        Host host,
        Display display,
        string look,
        Quality quality,
        double empty
    )
    {
        display.Renderer.Quality = quality;
        var (floor, _) = CostOf(host, display, 0);
        report.Figure($"{look}, no blocks, beside an empty window", floor, "ms", empty);
        foreach (var blocks in new[] { 50, 250, 1000 })
        {
            var (cost, calls) = CostOf(host, display, blocks);
            report.Figure($"{look}, {blocks} blocks in {calls} draw calls", cost, "ms", floor);
        }
    }

    static (double Milliseconds, int Calls) CostOf(Host host, Display display, int blocks)
    {
        var pile = new SamplePile(host.Scene, blocks);
        var cost = Median(() =>
        {
            pile.Turn(1);
            display.Show(host);
        });
        pile.Remove();
        return (cost, display.Renderer.DrawCalls);
    }

    static void ShowNothing()
    {
        Rlgl.ClearScreenBuffers();
        Raylib.SwapScreenBuffer();
    }

    static double Median(Action frame)
    {
        var times = new double[Frames];
        frame();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            frame();
            GraphicsState.Finish();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[Frames / 2];
    }
}
