using System.Diagnostics;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Tests.Levels;

/// <summary>Somebody who clicks one block after another, as fast as a hand can, and is never asked to stop.</summary>
static class PlayUntilKilled
{
    /// <param name="content">The game's content; what is saved goes into it, too.</param>
    public static void Run(string content)
    {
        using var folder = new PlayerFolder(Path.Combine(content, "saves"));
        using var game = TormelGame.Start(new() { Store = folder.Store, ContentFolder = content });
        _ = new LevelMarathon(game, int.MaxValue, static _ => { });
        var told = (-1, -1, -1);
        var start = Stopwatch.GetTimestamp();
        for (var steps = 0; ; steps++)
        {
            game.Step();
            // Once a level is won the next one counts already, though its blocks aren't there yet: they would all seem to be out.
            if (
                Progress(game) is { } now
                && now != told
                && (now.Level == told.Item1 || BlockService.BlockGroup.Count > 0)
            )
            {
                told = now;
                KilledProgram.Tell(now.Level, now.BlocksOut, now.Coins);
            }
            var early = steps * Host.StepSeconds - Stopwatch.GetElapsedTime(start).TotalSeconds;
            if (early > 0.002)
                Thread.Sleep(TimeSpan.FromSeconds(early));
        }
    }

    /// <summary>Nothing while there is no level.</summary>
    static (int Level, int BlocksOut, int Coins)? Progress(TormelGame game)
    {
        var world = Contexts.sharedInstance.game;
        if (!game.IsReady || !world.isAllFadeInComplete)
            return null;
        var gone = world.currentLevelMaximumNumberOfBlocks.Value - BlockService.BlockGroup.Count;
        return (LevelService.CompletedLevels, gone, CurrencyService.GetGoldCurrencyBalance());
    }
}
