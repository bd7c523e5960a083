using System.Diagnostics;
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
            var saved = KilledProgram.Run(
                "save-until-killed",
                folder.Path,
                kill % 10 == 0 ? 1500 : random.Next(20, 400)
            );

            using var store = new FileStore(folder.Path);
            Assert.Equal(StoreTrouble.None, store.TakeTrouble());
            if (saved.Count == 0)
                continue;
            var last = saved[^1];
            var aSecondBefore = saved.LastOrDefault(s =>
                Stopwatch.GetElapsedTime(s.Time, last.Time).TotalSeconds >= 1
            );
            // One number was told but not heard, and the next was saved before it could be told.
            Assert.InRange(
                store.GetInt("count"),
                aSecondBefore.Numbers?[0] ?? 0,
                last.Numbers[0] + 2
            );
            if (store.Has("count"))
                Assert.Equal(SaveUntilKilled.Coins, store.GetInt("purse") + store.GetInt("bank"));
        }
        using var end = new FileStore(folder.Path);
        Assert.True(end.GetInt("count") > 50, "the counter never got anywhere");
    }
}
