using System.Diagnostics;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Xunit;
using Xunit.Abstractions;

namespace Tormel.Tests.Levels;

public sealed class KilledWhilePlayingTests(ITestOutputHelper output)
{
    const int Kills = 20;

    /// <summary>Seconds of play that a kill may cost, and what the disk takes.</summary>
    const double Loss = 1.3;

    [Fact, Trait("Category", "Slow")]
    public void Twenty_kills_lose_no_level_and_no_coin_but_the_taps_of_the_last_second()
    {
        using var content = GameHost.CopyTuning();
        // Only levels pay: ranks give what chance says, and whoever comes back gets something for that.
        content.Tune("tormel-level-up", static ranks => ranks["LevelToUnlockLevelUp"] = 999);
        content.Tune("golden-block", static gold => gold["LevelToUnlockGoldenBlock"] = 999);
        // One of them is reached by starting the game twice on a day.
        content.Tune("tormel-goals", static goals => goals["MinLevelForGoals"] = 999);
        content.Tune("daily-rewards", static rewards => rewards["MinLevel"] = -1);
        var random = new Random();
        var reached = new int[3];
        for (var kill = 1; kill <= Kills; kill++)
        {
            var told = KilledProgram.Run("play-until-killed", content.Path, random.Next(50, 3500));
            if (told.Count == 0)
                continue;
            var (first, last) = (told[0], told[^1]);
            output.WriteLine($"{kill}: from {Text(first.Numbers)} to {Text(last.Numbers)}");
            Assert.True(
                IsAsFar(first.Numbers, reached),
                $"after kill {kill - 1} it goes on at {Text(first.Numbers)}, not at {Text(reached)}"
            );
            reached = told.Last(t =>
                t == first || Stopwatch.GetElapsedTime(t.Time, last.Time).TotalSeconds >= Loss
            ).Numbers;
        }
        Assert.True(reached[0] > 2, "hardly a level was won");
        Assert.Equal(CoinsAfter(reached[0], content.Path), reached[2]);
    }

    /// <summary>Levels first, then the blocks that are out; coins never get fewer.</summary>
    static bool IsAsFar(int[] now, int[] before) =>
        now[2] >= before[2] && (now[0] > before[0] || (now[0] == before[0] && now[1] >= before[1]));

    static string Text(int[] numbers) =>
        $"level {numbers[0] + 1} with {numbers[1]} blocks out and {numbers[2]} coins";

    /// <summary>What somebody has who was never killed.</summary>
    static int CoinsAfter(int levels, string content)
    {
        using var game = TormelGame.Start(
            new() { Store = new MemoryStore(), ContentFolder = content }
        );
        var marathon = new LevelMarathon(game, levels, static _ => { });
        while (!marathon.IsOver)
            game.Step();
        return CurrencyService.GetGoldCurrencyBalance();
    }
}
