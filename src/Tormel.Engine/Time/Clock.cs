namespace Tormel.Engine.Time;

/// <summary>
/// The only clock that game code reads. It moves when the host steps, so a test plays an hour in a second.
/// </summary>
public sealed class Clock
{
    /// <summary>Number of the current step; the first one is 1.</summary>
    public long Frame { get; private set; }

    /// <summary>Seconds of game time in this step; 0 while <see cref="TimeScale"/> is 0.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds in this step, whatever the time scale.</summary>
    public float UnscaledDelta { get; private set; }

    /// <summary>The two of them, precise enough to be summed up for hours.</summary>
    internal double Seconds { get; private set; }
    internal double UnscaledSeconds { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds since the start, whatever the time scale.</summary>
    public double UnscaledTime { get; private set; }

    public float TimeScale { get; set; } = 1;

    /// <summary>The calendar; it moves on together with the steps.</summary>
    public DateTime UtcNow => utcAtStart + TimeSpan.FromSeconds(UnscaledTime);

    // Adding up dates would lose a part of a tick in every step.
    DateTime utcAtStart;

    public Clock(DateTime utcNow) => SetUtcNow(utcNow);

    public void Advance(double seconds)
    {
        Frame++;
        UnscaledSeconds = seconds;
        Seconds = seconds * TimeScale;
        UnscaledDelta = (float)UnscaledSeconds;
        Delta = (float)Seconds;
        UnscaledTime += UnscaledSeconds;
        Time += Seconds;
    }

    /// <summary>Sets the calendar alone: the desktop does so after a pause, a test to reach tomorrow.</summary>
    public void SetUtcNow(DateTime utcNow) =>
        utcAtStart =
            DateTime.SpecifyKind(utcNow, DateTimeKind.Utc) - TimeSpan.FromSeconds(UnscaledTime);
}
