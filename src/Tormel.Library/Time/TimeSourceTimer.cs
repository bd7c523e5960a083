/*
 * Measures elapsed time by subtracting a remembered start from whatever clock it is given, so
 * nothing has to update it. Pausing freezes the elapsed time, and resuming moves the start forward
 * by the length of the pause. The waiting methods all come down to AwaitReach, which waits until
 * HasReached is true. The two sealed timers only fix the clock, one to game time and one to
 * unscaled time.
 */
namespace Tormel.Library.Time;

public interface ITimer
{
    bool Started { get; }
    bool Paused { get; }
    bool StartedAndNotPaused { get; }
    TimeSpan Time { get; }
    void Start();
    void Pause();
    void Resume();
    void Reset();
    void Restart();

    /// <summary>It has gone beyond that time.</summary>
    bool HasReached(TimeSpan timeSpan);

    // A wait that is cancelled ends like one that is over.

    Task AwaitReach(TimeSpan timeSpan, CancellationToken cancellationToken);
    Task StartAndAwaitReach(TimeSpan timeSpan, CancellationToken cancellationToken);

    /// <summary>Waits for so long from now on.</summary>
    Task AwaitSpan(TimeSpan timeSpan, CancellationToken cancellationToken);

    Task StartAndAwaitSpan(TimeSpan timeSpan, CancellationToken cancellationToken);
}

/// <summary>A stopwatch on any time. It needs nobody who moves it on.</summary>
public class TimeSourceTimer(ITimeSource timeSource) : ITimer
{
    TimeSpan startTime;
    /// <summary>
    /// The elapsed time at the moment of pausing, not a reading of the clock. It counts only while
    /// Paused is true.
    /// </summary>
    TimeSpan pausedTime;

    public bool Started { get; private set; }

    public bool Paused { get; private set; }

    public bool StartedAndNotPaused => Started && !Paused;

    public virtual TimeSpan Time
    {
        get
        {
            if (!Started)
                return TimeSpan.Zero;
            return Paused ? pausedTime : timeSource.Time - startTime;
        }
    }

    public static TimeSourceTimer FromStarted(ITimeSource timeSource)
    {
        var timer = new TimeSourceTimer(timeSource);
        timer.Start();
        return timer;
    }

    public static Task Await(
        ITimeSource timeSource,
        TimeSpan timeSpan,
        CancellationToken cancellationToken
    ) => FromStarted(timeSource).AwaitReach(timeSpan, cancellationToken);

    public virtual void Start()
    {
        // A paused timer is still a started one, so Start leaves it paused; Resume sets it going
        // again.
        if (Started)
            return;
        Started = true;
        startTime = timeSource.Time;
    }

    public virtual void Pause()
    {
        if (!StartedAndNotPaused)
            return;
        // Must be read before Paused is set, because from then on Time returns pausedTime itself.
        pausedTime = Time;
        Paused = true;
    }

    public virtual void Resume()
    {
        if (!Paused)
            return;
        Paused = false;
        // Started at 10 s and paused at 14 s, pausedTime is 4 s. Resumed at 20 s, the start
        // becomes 16 s, so at 21 s Time gives 5 s.
        startTime = timeSource.Time - pausedTime;
    }

    public virtual void Reset()
    {
        Started = Paused = false;
        startTime = pausedTime = TimeSpan.Zero;
    }

    public virtual void Restart()
    {
        // Without the reset, Start would return at once on a timer that has already started.
        Reset();
        Start();
    }

    /// <summary>
    /// Exactly at the time it is still false, and before the start it is false even for a negative
    /// span.
    /// </summary>
    public virtual bool HasReached(TimeSpan timeSpan) => Started && timeSpan < Time;

    public virtual Task AwaitReach(TimeSpan timeSpan, CancellationToken cancellationToken) =>
        Async.TaskExtensions.AwaitUntil(() => HasReached(timeSpan), cancellationToken);

    public virtual Task StartAndAwaitReach(TimeSpan timeSpan, CancellationToken cancellationToken)
    {
        Start();
        return AwaitReach(timeSpan, cancellationToken);
    }

    /// <summary>
    /// The goal is fixed at the call: at 3 s, a span of 2 s waits until Time is beyond 5 s. A pause
    /// makes the wait longer.
    /// </summary>
    public virtual Task AwaitSpan(TimeSpan timeSpan, CancellationToken cancellationToken) =>
        AwaitReach(Time + timeSpan, cancellationToken);

    public virtual Task StartAndAwaitSpan(TimeSpan timeSpan, CancellationToken cancellationToken)
    {
        // On a timer that already runs this changes nothing, and the span still counts from now,
        // whereas StartAndAwaitReach counts from the first start.
        Start();
        return AwaitSpan(timeSpan, cancellationToken);
    }
}

public sealed class ScaledStageTimer() : TimeSourceTimer(ScaledStageTimeContext.Instance)
{
    public static ScaledStageTimer FromStarted()
    {
        var timer = new ScaledStageTimer();
        timer.Start();
        return timer;
    }

    public static Task Await(TimeSpan timeSpan, CancellationToken cancellationToken) =>
        FromStarted().AwaitReach(timeSpan, cancellationToken);
}

public sealed class UnscaledStageTimer() : TimeSourceTimer(UnscaledStageTimeContext.Instance)
{
    public static UnscaledStageTimer FromStarted()
    {
        var timer = new UnscaledStageTimer();
        timer.Start();
        return timer;
    }

    public static Task Await(TimeSpan timeSpan, CancellationToken cancellationToken) =>
        FromStarted().AwaitReach(timeSpan, cancellationToken);
}
