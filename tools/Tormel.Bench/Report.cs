using System.Diagnostics;

namespace Tormel.Bench;

/// <summary>Measures and prints, one line a figure.</summary>
sealed class Report
{
    const double SecondsPerFigure = 1;
    const int LineLength = 110;

    /// <summary>Prints how long the work takes, beside the least that it could take, and the ratio of the two.</summary>
    /// <param name="floor">The same work, done as directly as it can be.</param>
    /// <param name="published">The ratio of the best published program for the same work, if there are any.</param>
    public void Time(string what, Action work, Action floor, double? published = null)
    {
        // In turns, so that a busy machine slows down both alike. Only the best time of each counts.
        var (best, bestFloor) = (double.MaxValue, double.MaxValue);
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < SecondsPerFigure; )
        {
            best = Math.Min(best, TimeOf(work));
            bestFloor = Math.Min(bestFloor, TimeOf(floor));
        }
        Figure(what, best, "µs", bestFloor, published);
    }

    /// <summary>The best of many times, for a floor that can't be measured in turns with the work.</summary>
    public static double BestOf(Action work)
    {
        var best = double.MaxValue;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < SecondsPerFigure; )
            best = Math.Min(best, TimeOf(work));
        return best;
    }

    public static double TimeOf(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
    }

    /// <summary>Prints how many bytes the work allocates once it has run for a while.</summary>
    public void Allocated(string what, Action work)
    {
        for (var i = 0; i < 100; i++)
            work();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            work();
        Figure(what, (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, "bytes", 0);
    }

    public void Figure(
        string what,
        double value,
        string unit,
        double floor,
        double? published = null
    )
    {
        var ratio = floor > 0 ? $"x {value / floor:0.0}" : "";
        var others = published is { } best ? $"  best published x {best:0.0}" : "";
        var line = FormattableString.Invariant(
            $"  {what, -58}{value, 11:#,0.#} {unit, -6}floor {floor:#,0.#} {unit}"
        );
        Console.WriteLine(line.PadRight(100) + ratio + others);
    }

    public static void Explain(string what, string text)
    {
        var line = $"  {what}:";
        foreach (var word in text.Split(' '))
        {
            if (line.Length + word.Length >= LineLength)
            {
                Console.WriteLine(line);
                line = "       ";
            }
            line += " " + word;
        }
        Console.WriteLine(line);
    }
}
