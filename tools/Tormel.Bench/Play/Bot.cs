/*
 * Compares the time a bot needs for 20 levels with the time that passes on the game's own clock
 * meanwhile. Run plays them inside this process, with saves in a temporary folder, and reports
 * both times. WithStart then plays as many levels through separate processes, and its best time
 * shows what is left of that speed once starting the program counts too.
 */
using System.Diagnostics;
using Tormel.Engine.Storage;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Bench.Play;

/// <summary>The bot that wins level after level without a window: how a whole evening is tried out in a second.</summary>
sealed class Bot : ISection
{
    const int Levels = 20;

    public string Name => "Bot";

    public string Floor =>
        "the time that passes in the game meanwhile: a player would have to wait for it";

    public string Rest =>
        "starting the game, saving to the disk, and a bot that looks for blocks that can leave";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory("tormel-bench-");
        var start = Stopwatch.GetTimestamp();
        double played;
        // The game is disposed before the store it saves to, and both before the time is taken and
        // the folder deleted, so closing them is part of the result.
        using (var saves = new PlayerFolder(folder.FullName))
        using (
            var game = TormelGame.Start(
                new() { Store = saves.Store, ContentFolder = Folders.Content }
            )
        )
        {
            // The loop below only steps the game, so the marathon has to advance within those
            // steps.
            var marathon = new LevelMarathon(game, Levels, static _ => { });
            while (!marathon.IsOver)
                game.Step();
            // Must be read while the game still exists; the variable outside the block carries it
            // on to both reports.
            played = game.Host.Clock.UnscaledTime;
        }
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        folder.Delete(recursive: true);
        report.Figure($"win the first {Levels} levels", seconds, "s", played);
        // If 1,200 seconds passed in the game and the best run took 4, this says 300 times.
        Report.Explain(
            "with the start of the program",
            $"{played / WithStart():F0} times as fast as a player"
        );
    }

    /// <summary>The same from the terminal, at best.</summary>
    static double WithStart()
    {
        var best = double.PositiveInfinity;
        // The first time may build the game.
        for (var i = 0; i < 6; i++)
        {
            var folder = Directory.CreateTempSubdirectory("tormel-bench-");
            var start = Stopwatch.GetTimestamp();
            var run = new ProcessStartInfo(Path.Combine(Folders.Root, "play"))
            {
                ArgumentList = { "--data", folder.FullName, "--headless", "--bot", $"{Levels}" },
                RedirectStandardOutput = true,
            };
            using (var process = Process.Start(run)!)
            {
                // The output is read to its end before the wait: a process whose pipe is full
                // stops writing, and both sides would wait for each other.
                process.StandardOutput.ReadToEnd();
                process.WaitForExit();
            }
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
            folder.Delete(recursive: true);
        }
        return best;
    }
}
