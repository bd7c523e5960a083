using Tormel.Engine.Storage;
using Tormel.Game.App;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Services.Developer;
using Tormel.Scenes;

namespace Tormel.Bench.Play;

/// <summary>Whether somebody who plays all day ends up with a game that has swallowed the machine.</summary>
sealed class Memory : ISection
{
    const int SameLevel = 20;

    public string Name => "Memory after many levels";

    public string Floor => "the same game on the same level when 20 levels had been played";

    public string Rest =>
        "nothing may pile up: a level's blocks, views and listeners end with it and are used again";

    public void Run(Report report)
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        var player = new Player(game);
        var bot = new LevelMarathon(game, 100, static _ => { });
        var early = 0.0;
        foreach (var won in new[] { 20, 40, 60, 80, 100 })
        {
            while (bot.Won < won && !bot.IsStuck)
                game.Step();
            LevelService.StartLevel(SameLevel);
            player.Wait(1);
            if (!player.WaitForLevel())
                throw new InvalidOperationException("The level doesn't begin.");
            var megabytes = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            early = won == 20 ? megabytes : early;
            report.Figure($"after {won} levels", megabytes, "MB", early);
        }
    }
}
