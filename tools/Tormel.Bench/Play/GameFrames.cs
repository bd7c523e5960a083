using System.Diagnostics;

namespace Tormel.Bench.Play;

/// <summary>What the game costs in each of the sixty steps of a second, without drawing.</summary>
sealed class GameFrames : ISection
{
    const int FramesOfPlay = 300;
    const double SecondsToWarmUp = 3;

    public string Name => "Logic of a frame";

    public string Floor => "the same game after its blocks were taken away";

    public string Rest =>
        "blocks at rest cost nothing, and only the time played is saved every three seconds; while somebody plays, "
        + "flying blocks are moved, the gaps that they leave are noted and saved, and views answer";

    public void Run(Report report)
    {
        using (var game = new PiledGame())
        {
            game.Pile(250);
            Play(game);
            WarmUp(game.Step);
        }
        double floor;
        using (var empty = new PiledGame())
        {
            empty.Clear();
            floor = TimeOfIdleFrame(empty.Step);
        }
        foreach (var blocks in new[] { 50, 250, 1000, 5000 })
        {
            using var game = new PiledGame();
            game.Pile(blocks);
            report.Figure($"{blocks:#,0} blocks at rest", TimeOfIdleFrame(game.Step), "µs", floor);
            report.Figure("  what that allocates", UsualGarbage(game.Step), "bytes", 0);
            report.Figure("  while the player turns them", Report.BestOf(game.Turn), "µs", floor);
            game.LetGo();
            var (time, bytes) = Play(game);
            report.Figure("  while one after another flies off, on average", time, "µs", floor);
            report.Figure("  what that allocates", bytes, "bytes", 0);
            report.Figure("  longest step of a tap", LongestStepOfATap(game), "µs", floor);
        }
    }

    /// <summary>What runs often is compiled once more, and better, but only after a while.</summary>
    public static void WarmUp(Action step)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < SecondsToWarmUp; )
            step();
    }

    public static double TimeOfIdleFrame(Action step)
    {
        var best = double.MaxValue;
        for (var i = 0; i < 2000; i++)
            best = Math.Min(best, Report.TimeOf(step));
        return best;
    }

    // One frame in 180 saves, and one in 60 looks at what is new outside of the level.
    public static double UsualGarbage(Action step) => GarbageOfSteps(step, 1000)[970];

    /// <summary>What each of some steps allocates, the least first.</summary>
    public static long[] GarbageOfSteps(Action step, int count)
    {
        var garbage = new long[count];
        for (var i = 0; i < count; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            step();
            garbage[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(garbage);
        return garbage;
    }

    /// <summary>Of the steps between one tap and the next the longest, as it usually is.</summary>
    static double LongestStepOfATap(PiledGame game)
    {
        var longest = new double[31];
        for (var tap = 0; tap < longest.Length; tap++)
        {
            PiledGame.Click();
            for (var step = 0; step < 30; step++)
                longest[tap] = Math.Max(longest[tap], Report.TimeOf(game.Step));
        }
        Array.Sort(longest);
        return longest[longest.Length / 2];
    }

    static (double Microseconds, double Bytes) Play(PiledGame game)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        var time = 0.0;
        for (var frame = 0; frame < FramesOfPlay; frame++)
        {
            // As fast as a bot clicks.
            if (frame % 7 == 0)
                PiledGame.Click();
            time += Report.TimeOf(game.Step);
        }
        return (
            time / FramesOfPlay,
            (GC.GetAllocatedBytesForCurrentThread() - before) / (double)FramesOfPlay
        );
    }
}
