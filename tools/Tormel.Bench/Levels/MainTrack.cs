using System.Diagnostics;
using Tormel.Scenes;

namespace Tormel.Bench.Levels;

/// <summary>
/// Winning the hundred levels of the main track by taps on the screen, each from a game that starts anew. It is how
/// levels are checked, so it has to stay well under a minute.
/// </summary>
sealed class MainTrack : ISection
{
    static readonly string content = Path.Combine(System.AppContext.BaseDirectory, "content");

    public string Name => "Main track";

    public void Run(Report report)
    {
        var start = Stopwatch.GetTimestamp();
        var slowest = 0.0;
        for (var level = 1; level <= 100; level++)
        {
            var levelStart = Stopwatch.GetTimestamp();
            using var run = new LevelRun(content, level, error => throw error);
            if (!run.Win())
                throw new InvalidOperationException($"Level {level} can't be won.");
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(levelStart).TotalSeconds);
        }
        report.Figure(
            "win all 100 levels by taps",
            Stopwatch.GetElapsedTime(start).TotalSeconds,
            "s"
        );
        report.Figure("the slowest of them", slowest * 1000, "ms");
    }
}
