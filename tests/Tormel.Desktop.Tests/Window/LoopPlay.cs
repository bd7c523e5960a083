using System.Runtime.CompilerServices;
using Tormel.Desktop.Window;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

static class LoopPlay
{
    /// <summary>How soon a window hears of its mouse, its keys and its own changes is up to the machine.</summary>
    const int Patience = 60_000;

    public static void PlayUntil(
        this GameLoop loop,
        Func<bool> isSo,
        [CallerArgumentExpression(nameof(isSo))] string? what = null
    )
    {
        for (var end = Environment.TickCount64 + Patience; !isSo(); loop.Turn())
            Assert.True(Environment.TickCount64 < end, $"waited in vain for {what}");
    }

    /// <summary>Until everything stands still.</summary>
    public static void Play(this GameLoop loop)
    {
        for (var turns = 0; turns < 30; turns++)
            loop.Turn();
    }
}
