/*
 * Plays level 20 after 105 wins and again after 205 in the same game, and compares the census and
 * the memory to find what grows with play.
 */
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Scenes;

public sealed class LongPlayTests
{
    [Fact, Trait("Category", "Slow")]
    public void A_hundred_levels_later_the_same_level_takes_no_more_memory()
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = GameHost.Content }
        );
        var player = new Player(game);
        var bot = new LevelMarathon(game, 205, static _ => { });

        // By then the event log is full and every level has been played, the biggest too.
        var (early, earlyMegabytes) = PlayUntil(105);
        var (late, lateMegabytes) = PlayUntil(205);

        Assert.Equal("", late.GrowthSince(early));
        // One megabyte of growth is allowed. Both figures are taken after a full collection, so
        // garbage does not count.
        Assert.InRange(lateMegabytes, 0, earlyMegabytes + 1);

        (Census, double) PlayUntil(int won)
        {
            while (bot.Won < won && !bot.IsStuck)
                game.Step();
            // The same level both times, since different levels would differ in size by
            // themselves.
            LevelService.StartLevel(20);
            player.Wait(1);
            Assert.True(player.WaitForLevel());
            return (Census.Take(game.Host), GC.GetTotalMemory(forceFullCollection: true) / 1e6);
        }
    }
}
