using System.Diagnostics;
using Tormel.Scenes;

namespace Tormel.Bench.Play;

/// <summary>
/// Winning the first hundred levels of the main track by taps on the screen, each from a game that starts anew. It is how
/// levels are checked, so it has to stay well under a minute.
/// </summary>
sealed class MainTrack : ISection
{
    const int Levels = 100;

    public string Name => "Main track";

    public string Floor => "stepping a game at rest through as many frames";

    public string Rest =>
        "a hundred starts of the game, building the piles, and finding free blocks on the screen";

    public void Run(Report report)
    {
        var start = Stopwatch.GetTimestamp();
        long frames = 0;
        for (var level = 1; level <= Levels; level++)
        {
            using var run = new LevelRun(Folders.Content, level, error => throw error);
            if (!run.Win())
                throw new InvalidOperationException($"Level {level} can't be won.");
            frames += run.Player.Frame;
        }
        var time = Stopwatch.GetElapsedTime(start).TotalSeconds;
        report.Figure($"win the first {Levels} levels by taps", time, "s", TimeAtRest(frames));
    }

    static double TimeAtRest(long frames)
    {
        using var game = new PiledGame();
        game.Player.Wait(3);
        var start = Stopwatch.GetTimestamp();
        for (; frames > 0; frames--)
            game.Step();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
