using System.Diagnostics;
using System.Globalization;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Tests.Engine.Storage;

public class KilledWhileSavingTests
{
    [Fact, Trait("Category", "Slow")]
    public void Fifty_kills_lose_nothing_but_the_last_second()
    {
        using var folder = new TempFolder();
        var random = new Random(5);
        for (var kill = 0; kill < 50; kill++)
        {
            var saved = PlayAndKill(folder.Path, kill % 10 == 0 ? 1500 : random.Next(20, 400));

            using var store = new FileStore(folder.Path);
            Assert.Equal(StoreTrouble.None, store.TakeTrouble());
            if (saved.Count == 0)
                continue;
            var last = saved[^1];
            var aSecondBefore = saved.LastOrDefault(s =>
                Stopwatch.GetElapsedTime(s.Time, last.Time).TotalSeconds >= 1
            );
            Assert.InRange(store.GetInt("count"), aSecondBefore.Count, last.Count + 1);
            if (store.Has("count"))
                Assert.Equal(SaveUntilKilled.Coins, store.GetInt("purse") + store.GetInt("bank"));
        }
        using var end = new FileStore(folder.Path);
        Assert.True(end.GetInt("count") > 50, "the counter never got anywhere");
    }

    static List<(long Time, int Count)> PlayAndKill(string folder, int milliseconds)
    {
        var program = typeof(SaveUntilKilled).Assembly.Location;
        using var player = Process.Start(
            new ProcessStartInfo("dotnet", [program, "save-until-killed", folder])
            {
                RedirectStandardOutput = true,
            }
        )!;
        var lines = new List<string> { player.StandardOutput.ReadLine()! };
        Thread.Sleep(milliseconds);
        player.Kill();
        while (player.StandardOutput.ReadLine() is { } line)
            lines.Add(line);
        player.WaitForExit();
        // The last line may be cut off.
        return
        [
            .. lines
                .SkipLast(1)
                .Select(line => line.Split(' '))
                .Select(parts =>
                    (
                        long.Parse(parts[0], CultureInfo.InvariantCulture),
                        int.Parse(parts[1], CultureInfo.InvariantCulture)
                    )
                ),
        ];
    }
}
