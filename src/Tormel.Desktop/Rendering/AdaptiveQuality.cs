namespace Tormel.Desktop.Rendering;

/// <summary>
/// Finds the best look that this machine draws smoothly. It goes down as soon as pictures come late, and tries the
/// better look again after a while; each failed try makes it wait longer.
/// </summary>
public sealed class AdaptiveQuality
{
    const int Sample = 10;
    const double FirstWait = 8;
    const double LongestWait = 600;

    readonly double[] intervals = new double[Sample];
    readonly double longest;
    int count;
    int level;
    double smoothTime;
    double wait = FirstWait;

    /// <param name="refreshRate">Pictures a second that the display shows.</param>
    public AdaptiveQuality(int refreshRate)
    {
        // One picture in four may be late.
        longest = 1.25 / Math.Clamp(refreshRate, 30, 60);
    }

    public Quality Quality => Quality.Levels[level];

    /// <summary>For a picture that may take its time, but not so long that the next tap would wait for it.</summary>
    public Quality AtRest => Quality.Levels[Math.Min(level, 3)];

    /// <summary>Takes the seconds between two pictures that were drawn one right after the other.</summary>
    public void Add(double seconds)
    {
        intervals[count++] = seconds;
        if (count < Sample)
            return;
        count = 0;
        Array.Sort(intervals);
        var usual = intervals[Sample / 2];
        if (usual > longest)
            Lower(usual);
        else
            Hold(usual * Sample);
    }

    void Lower(double usual)
    {
        // A try at the better look has just failed.
        if (smoothTime == 0)
            wait = Math.Min(wait * 3, LongestWait);
        smoothTime = 0;
        level = Math.Min(level + (usual > longest * 3 ? 2 : 1), Quality.Levels.Length - 1);
    }

    void Hold(double seconds)
    {
        smoothTime += seconds;
        if (level == 0 || smoothTime < wait)
            return;
        smoothTime = 0;
        level--;
    }
}
