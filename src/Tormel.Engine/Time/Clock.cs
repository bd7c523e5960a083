namespace Tormel.Engine.Time;

/// <summary>
/// The only clock that game code reads. It moves when the host steps, so a test plays an hour in a second; what waits by
/// a <see cref="TimeProvider"/> waits for it too.
/// </summary>
public sealed class Clock : TimeProvider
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

    /// <summary>The calendar; it moves on together with the steps. Compare and save this one.</summary>
    public DateTime UtcNow => utcAtStart + TimeSpan.FromSeconds(UnscaledTime);

    /// <summary>The calendar where the player is.</summary>
    public DateTime Now => ToLocal(UtcNow);

    /// <summary>The player's day. All that comes once a day goes by it, and so changes at the same midnight.</summary>
    public DateTime Today => Now.Date;

    /// <summary>When the next day begins, in UTC.</summary>
    public DateTime NextDay => ToUtc(Today.AddDays(1));

    public TimeSpan LeftOfToday => NextDay - UtcNow;

    /// <summary>Where the player is.</summary>
    public TimeZoneInfo Zone { get; set; }

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    // Adding up dates would lose a part of a tick in every step.
    DateTime utcAtStart;

    public Clock(DateTime utcNow, TimeZoneInfo? zone = null)
    {
        Zone = zone ?? TimeZoneInfo.Utc;
        SetUtcNow(utcNow);
    }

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

    public DateTime ToLocal(DateTime utc)
    {
        utc = DateTime.SpecifyKind(utc, DateTimeKind.Utc);
        return Moved(utc, Zone.GetUtcOffset(utc), DateTimeKind.Unspecified);
    }

    /// <summary>
    /// Also for an hour that summer time leaves out: then the one after it. Of an hour that comes twice it is the first.
    /// </summary>
    public DateTime ToUtc(DateTime local)
    {
        local = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        var offset = Zone.IsAmbiguousTime(local)
            ? Zone.GetAmbiguousTimeOffsets(local).Max()
            : Zone.GetUtcOffset(local);
        return Moved(local, -offset, DateTimeKind.Utc);
    }

    // What was never saved is the first date there is: nothing comes before it.
    static DateTime Moved(DateTime date, TimeSpan by, DateTimeKind kind) =>
        new(Math.Clamp(date.Ticks + by.Ticks, 0, DateTime.MaxValue.Ticks), kind);

    public override DateTimeOffset GetUtcNow() => new(UtcNow);

    public override long GetTimestamp() => TimeSpan.FromSeconds(UnscaledTime).Ticks;

    public override ITimer CreateTimer(
        TimerCallback callback,
        object? state,
        TimeSpan dueTime,
        TimeSpan period
    ) => new ClockTimer(() => callback(state), dueTime, period);
}
