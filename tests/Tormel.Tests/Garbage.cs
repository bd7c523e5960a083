namespace Tormel.Tests;

static class Garbage
{
    const int Tries = 3;

    /// <summary>
    /// How many bytes it allocates once it has run a while. The least of some tries: when another test's garbage is collected
    /// meanwhile, the rest of this thread's memory counts as if it had been used.
    /// </summary>
    public static long Of(Action action)
    {
        action();
        return Enumerable.Range(0, Tries).Min(_ => Measure(action));
    }

    static long Measure(Action action)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
