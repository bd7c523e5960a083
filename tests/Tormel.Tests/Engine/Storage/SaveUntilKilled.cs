using Tormel.Engine.Storage;

namespace Tormel.Tests.Engine.Storage;

/// <summary>A player at work: counts up, moves coins to and fro, and saves after each change.</summary>
static class SaveUntilKilled
{
    public const int Coins = 1000;

    public static void Run(string folder)
    {
        using var store = new FileStore(folder);
        for (var i = 0; i < 500; i++)
            store.SetString($"filling {i}", new string('x', 100));
        for (var count = store.GetInt("count"); ; count++)
        {
            store.SetInt("count", count);
            store.SetInt("purse", count % Coins);
            store.SetInt("bank", Coins - count % Coins);
            store.Save();
            KilledProgram.Tell(count);
            Thread.Sleep(1);
        }
    }
}
