using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;

namespace Tormel.Bench.Play;

/// <summary>Whether somebody who plays all day ends up with a game that has swallowed the machine.</summary>
sealed class Memory : ISection
{
    const int SameLevel = 20;
    const int Levels = 300;

    public string Name => "Memory after many levels";

    public string Floor => "the same game on the same level when 20 levels had been played";

    public string Rest =>
        "a level's blocks, views and listeners end with it and are used again; what is left are the notes on levels "
        + "won and the log of the last events";

    public void Run(Report report)
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        var player = new Player(game);
        Start(player, SameLevel);
        // All sounds are made beside the start, which takes real time.
        Thread.Sleep(2000);
        var bot = new LevelMarathon(game, Levels, static _ => { });
        var early = 0.0;
        foreach (var won in new[] { 20, 100, 200, Levels })
        {
            while (bot.Won < won && !bot.IsStuck)
                game.Step();
            // The room that the largest levels need is kept, so they all have to be seen before the first count.
            for (var level = 0; won == 20 && level < Levels; level += 3)
                Start(player, level);
            Start(player, SameLevel);
            var megabytes = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            early = won == 20 ? megabytes : early;
            report.Figure($"after {won} levels", megabytes, "MB", early);
        }
    }

    static void Start(Player player, int level)
    {
        if (!player.WaitForLevel())
            throw new InvalidOperationException("The game doesn't begin.");
        LevelService.StartLevel(level);
        player.Wait(1);
        if (!player.WaitForLevel())
            throw new InvalidOperationException("The level doesn't begin.");
    }
}
