/*
 * Times pictures of a pile that is turned between them, for two levels of quality and for 50, 250
 * and 1,000 blocks. The floors build on each other: an empty window is the floor for the game
 * without blocks, and that in turn is the floor for the piles. Median does the timing for all of
 * them. It takes the work between pictures apart from the drawing, so that only the drawing is
 * timed.
 */
using System.Diagnostics;
using Raylib_cs;
using Tormel.Bench.Play;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;

namespace Tormel.Bench.Window;

/// <summary>What a picture costs while the player turns the pile, with the game's interface around it.</summary>
sealed class Drawing : ISection
{
    const int Frames = 30;

    /// <summary>Half a second: buttons that draw the eye to them rest most of the time, and so they do in these pictures.</summary>
    const int StepsAPicture = 30;

    public string Name => "Drawing a frame of 1280 x 800";

    public string Floor => "an empty window; then the game without blocks";

    public string Rest =>
        "light, shadow and arrows of every pixel that a block covers: without a graphics card the processor paints them";

    public void Run(Report report)
    {
        using var game = new PiledGame();
        using var display = new Display(game.Host.Content, 1280, 800);
        // Goes through the same Median, so the cost of finishing a picture is in the floor as
        // well.
        var empty = Median(static () => { }, ShowNothing);
        foreach (
            var (look, quality) in new[]
            {
                ("plainest look", Quality.Levels[^1]),
                ("best look", Quality.Full),
            }
        )
        {
            display.Renderer.Quality = quality;
            // The round before leaves 1,000 blocks behind, which would spoil the floor of the next
            // look.
            game.Clear();
            var floor = CostOf(game, display);
            report.Figure($"{look}, no blocks, beside an empty window", floor, "ms", empty);
            foreach (var blocks in new[] { 50, 250, 1000 })
            {
                game.Pile(blocks);
                var cost = CostOf(game, display);
                // Read before anything else is shown, so the calls belong to the pile that was
                // just timed.
                var calls = display.Renderer.DrawCalls;
                report.Figure($"{look}, {blocks:#,0} blocks in {calls} calls", cost, "ms", floor);
            }
        }
    }

    static double CostOf(PiledGame game, Display display)
    {
        var cost = Median(Turn, () => display.Show(game.Host));
        game.LetGo();
        return cost;

        void Turn()
        {
            // These steps run before the clock starts. With the five pictures that don't count,
            // one median takes 35 * 30 = 1,050 steps.
            for (var i = 0; i < StepsAPicture; i++)
                game.Turn();
        }
    }

    static void ShowNothing()
    {
        Rlgl.ClearScreenBuffers();
        Raylib.SwapScreenBuffer();
    }

    static double Median(Action step, Action draw)
    {
        var times = new double[Frames];
        // The pictures from -5 to -1 are drawn but not kept, so what is made at the first sight
        // stays out of the median.
        for (var i = -5; i < Frames; i++)
        {
            step();
            var start = Stopwatch.GetTimestamp();
            draw();
            // Drawing commands may only be queued when draw returns, so the clock is read after
            // Finish.
            GraphicsState.Finish();
            if (i >= 0)
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        // Of 30 sorted times this is the sixteenth, the upper of the two in the middle.
        return times[Frames / 2];
    }
}
