/*
 * Lets the bot win 20 levels with saves in a temporary folder, and compares the time on the wall
 * with the time on the game's clock. Starting the game and closing it with its saves are part of
 * the measured time.
 */
using System.Diagnostics;
using Tormel.Engine.Storage;
using Tormel.Game.App;
using Tormel.Game.Services.Developer;

namespace Tormel.Bench.Levels;

/// <summary>The bot that wins level after level without a window: how a whole evening is tried out in a second.</summary>
sealed class Bot : ISection
{
    const int Levels = 20;

    public string Name => "Bot";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory("tormel-bench-");
        var start = Stopwatch.GetTimestamp();
        double played;
        using (var saves = new PlayerFolder(folder.FullName))
        using (
            var game = TormelGame.Start(
                new()
                {
                    Store = saves.Store,
                    ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
                }
            )
        )
        {
            var marathon = new LevelMarathon(game, Levels, static _ => { });
            while (!marathon.IsOver)
                game.Step();
            // Read while the game still exists; it is disposed at the end of this block.
            played = game.Host.Clock.UnscaledTime;
        }
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        // Only after the saves are closed, as they live in this folder.
        folder.Delete(recursive: true);
        report.Figure($"win the first {Levels} levels", seconds, "s", played);
        // Ten minutes on the game's clock in 2 seconds would be 300 times.
        report.Figure("how much faster than a player's clock", played / seconds, "times");
    }
}
