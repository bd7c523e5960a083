using Tormel.Desktop.Window;

namespace Tormel.Desktop.Tests.Window;

static class LoopPlay
{
    /// <summary>Long enough for the window to hear of what was done to it.</summary>
    public static void Play(this GameLoop loop)
    {
        for (var end = Environment.TickCount64 + 250; Environment.TickCount64 < end; )
            loop.Turn();
    }
}
