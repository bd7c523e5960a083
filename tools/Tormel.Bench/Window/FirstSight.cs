using System.Diagnostics;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine.Storage;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Bench.Window;

/// <summary>
/// The first ten minutes of somebody who has never played, in the window, from a cold start: everything appears for the
/// first time, and nothing of it may hold the game up.
/// </summary>
sealed class FirstSight : ISection
{
    const double Minutes = 10;

    /// <summary>Time passes faster than it is drawn; whatever is shown for a moment is still seen.</summary>
    const int StepsAPicture = 6;

    public string Name => "Everything for the first time";

    public string Floor => "the usual frame of the same minutes";

    public string Rest => "shaders, models, toys and texts that are made when they are first seen";

    readonly record struct Frame(double Total, double Steps, double Collecting, double PlayedAt);

    public void Run(Report report)
    {
        var frames = Play();
        var sorted = frames.OrderBy(static frame => frame.Total).ToArray();
        var usual = sorted[sorted.Length / 2].Total;
        report.Figure("longest frame in ten minutes", sorted[^1].Total, "ms", usual);
        report.Figure("the tenth longest", sorted[^10].Total, "ms", usual);
        report.Figure(
            "frames over three usual ones",
            sorted.Count(frame => frame.Total > usual * 3),
            "",
            0
        );
        Report.Explain(
            "longest",
            string.Join(
                ", ",
                sorted
                    .TakeLast(12)
                    .Reverse()
                    .Select(static f =>
                        $"{f.Total:0} ms at {f.PlayedAt:0.0} s ({f.Steps:0} logic, {f.Collecting:0} garbage)"
                    )
            )
        );
    }

    static List<Frame> Play()
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        using var display = new Display(game.Host.Content, 1280, 800);
        display.Renderer.Quality = display.Renderer.QualityAtRest = Quality.Levels[^1];
        var marathon = new LevelMarathon(game, int.MaxValue, static _ => { });
        var frames = new List<Frame>();
        // The game has a process of its own: what other sections left behind isn't its garbage.
        GC.Collect();
        while (game.Host.Clock.UnscaledTime < Minutes * 60 && !marathon.IsOver)
        {
            var longest = 0.0;
            var paused = GC.GetTotalPauseDuration();
            for (var i = 0; i < StepsAPicture; i++)
                longest = Math.Max(longest, Report.TimeOf(() => game.Step()) / 1000);
            display.Renderer.Placements.Remember(game.Host);
            var start = Stopwatch.GetTimestamp();
            display.Show(game.Host);
            GraphicsState.Finish();
            var shown = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            if (game.TakesTaps || frames.Count > 0)
                frames.Add(
                    new(
                        longest + shown,
                        longest,
                        (GC.GetTotalPauseDuration() - paused).TotalMilliseconds,
                        game.Host.Clock.UnscaledTime
                    )
                );
        }
        return frames;
    }
}
