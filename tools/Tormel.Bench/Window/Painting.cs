/*
 * Times pictures of the half-full preview world while the pointer is held down on it, once in the
 * best look and once in the plainest. Both looks share one host and one display, so the world goes
 * on from the first to the second. Median presses the pointer, takes a step before each picture,
 * and lets go at the end.
 */
using System.Diagnostics;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Scenes.Previews;

namespace Tormel.Bench.Window;

/// <summary>What a picture of the little worlds costs while paint flies into them.</summary>
sealed class Painting : ISection
{
    const int Frames = 30;

    public string Name => "Painting a little world at 1280 x 800";

    public string Floor => "83 ms: a picture that takes longer makes the game drop steps";

    public string Rest =>
        "three islands with 18 buildings and 45 toys: without a graphics card the processor paints them";

    public void Run(Report report)
    {
        using var host = new Host(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        using var display = new Display(host.Content, 1280, 800);
        DioramaPreviews.OpenHalfFull(host);
        host.Run(1);
        foreach (
            var (look, quality) in new[]
            {
                ("best look", Quality.Full),
                ("plainest look", Quality.Levels[^1]),
            }
        )
        {
            display.Renderer.Quality = display.Renderer.QualityAtRest = quality;
            report.Figure(look, Median(host, display), "ms", 5000 / 60.0);
        }
    }

    static double Median(Host host, Display display)
    {
        var times = new double[Frames];
        // Stays pressed through all 35 steps, so that the painting doesn't end before the last
        // picture.
        host.Pointer.Press(new(540, 232));
        // Five pictures go uncounted while the painting gets going.
        for (var i = -5; i < Frames; i++)
        {
            host.Step();
            var start = Stopwatch.GetTimestamp();
            display.Show(host);
            GraphicsState.Finish();
            if (i >= 0)
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        host.Pointer.Release(new(540, 232));
        // Without a step here the host would get the release and the next look's press with no
        // step between them.
        host.Step();
        Array.Sort(times);
        return times[Frames / 2];
    }
}
