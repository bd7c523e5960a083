namespace Tormel.Desktop.Rendering;

/// <summary>
/// Finds the best look that this machine draws smoothly. It goes down as soon as pictures come late, and tries the
/// better look again after a while; each failed try makes it wait longer.
/// </summary>
public sealed class AdaptiveQuality
{
    const int MostSamples = 10;
    const int FewestSamples = 3;
    const double LongestSampling = 0.3;
    const double FirstWait = 8;
    const double LongestWait = 600;
    const double LongestFilling = 0.002;
    const int LevelWithoutCard = 3;

    readonly double[] intervals = new double[MostSamples];
    readonly double longest;
    int count;
    int level;
    double smoothTime;
    double wait = FirstWait;
    bool isTrying;

    /// <param name="refreshRate">Pictures a second that the display shows.</param>
    public AdaptiveQuality(int refreshRate)
    {
        // One picture in four may be late.
        longest = 1.25 / Math.Clamp(refreshRate, 30, 60);
    }

    public Quality Quality => Quality.Levels[level];

    /// <summary>Begins with a plain look where no graphics card draws, instead of stuttering through the first level.</summary>
    /// <param name="timeToFill">Seconds for a picture with nothing in it.</param>
    public void Begin(double timeToFill)
    {
        if (timeToFill > LongestFilling)
            level = LevelWithoutCard;
    }

    /// <summary>For a picture that may take its time, but not so long that the next tap would wait for it.</summary>
    public Quality AtRest => Quality.Levels[Math.Min(level, LevelWithoutCard)];

    /// <summary>Takes the seconds between two pictures that were drawn one right after the other.</summary>
    public void Add(double seconds)
    {
        intervals[count++] = seconds;
        var samples = intervals.AsSpan(0, count);
        var sum = 0.0;
        foreach (var interval in samples)
            sum += interval;
        // A machine that is far too slow doesn't have to prove it ten times.
        if (count < FewestSamples || (count < MostSamples && sum < LongestSampling))
            return;
        samples.Sort();
        var usual = samples[count / 2];
        count = 0;
        if (usual > longest)
            Lower(usual);
        else
            Hold(sum);
    }

    void Lower(double usual)
    {
        if (isTrying)
            wait = Math.Min(wait * 3, LongestWait);
        isTrying = false;
        smoothTime = 0;
        level = Math.Min(level + (usual > longest * 3 ? 2 : 1), Quality.Levels.Length - 1);
    }

    void Hold(double seconds)
    {
        smoothTime += seconds;
        isTrying &= smoothTime < FirstWait;
        if (level == 0 || smoothTime < wait)
            return;
        smoothTime = 0;
        level--;
        isTrying = true;
    }
}
