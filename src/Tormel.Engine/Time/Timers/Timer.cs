namespace Tormel.Engine.Time.Timers;

public enum TimerState
{
    Stopped,
    StartingDelayed,
    Started,
    Paused,
}

/// <summary>
/// A clock in the rules: it stands still while a popup is open, the game is paused or a break card is shown, unless
/// told otherwise. It runs from the step after its start, until it is destroyed.
/// </summary>
public abstract class Timer
{
    float startDelay;
    Func<bool>? condition;
    Func<bool>? isOver;

    public event Action? OnStarted;
    public event Action? OnTicked;
    public event Action? OnPaused;
    public event Action? OnResumed;
    public event Action? OnStopped;

    public string? Id { get; }
    public TimerState State { get; private set; }

    /// <summary>What is left of a countdown; what a stopwatch has counted.</summary>
    public float Seconds { get; protected set; }

    /// <summary>It ends together with something else.</summary>
    public bool HasDestroyerEntity => isOver != null;

    public bool IsPausedDuringModalUi { get; set; } = true;
    public bool IsPausedDuringAppPause { get; set; } = true;
    public bool IsPausedDuringAds { get; set; } = true;

    /// <summary>Changes with every start, so that a call can tell whether it led to one.</summary>
    protected int Starts { get; private set; }

    /// <summary>A timer reads as its seconds.</summary>
    public static implicit operator float(Timer timer) => timer.Seconds;

    protected Timer(string? id)
    {
        Id = id;
        TimerService.Instance.RegisterTimer(this);
    }

    public void Start(float delay = 0)
    {
        if (State == TimerState.Paused)
        {
            Resume();
            return;
        }
        if (State != TimerState.Stopped)
            return;
        Starts++;
        PrepareStart();
        startDelay = delay;
        if (delay > 0)
            State = TimerState.StartingDelayed;
        else
            Begin();
    }

    public void Stop()
    {
        if (State == TimerState.Stopped)
            return;
        State = TimerState.Stopped;
        OnStopped?.Invoke();
    }

    public void Restart(float delay = 0)
    {
        Stop();
        Start(delay);
    }

    public void Pause()
    {
        if (State is TimerState.Stopped or TimerState.Paused)
            return;
        State = TimerState.Paused;
        OnPaused?.Invoke();
    }

    public void Resume()
    {
        if (State != TimerState.Paused)
            return;
        Begin();
        OnResumed?.Invoke();
    }

    /// <summary>It advances only while this holds as well; null takes the condition away.</summary>
    public void SetCanTickCustomCondition(Func<bool>? canTick) => condition = canTick;

    /// <summary>It counts no longer; its state stays as it is.</summary>
    public void Destroy() => TimerService.Instance.UnregisterTimer(this);

    /// <summary>It is destroyed as soon as this holds: what it was made for is gone.</summary>
    public void DestroyWhen(Func<bool> isOver) => this.isOver = isOver;

    /// <summary>One step, if nothing holds it up.</summary>
    public void TryTick()
    {
        if (isOver?.Invoke() == true)
        {
            Destroy();
            return;
        }
        if (!CanTick)
            return;
        var delta = Host.Current.Clock.Delta;
        if (State == TimerState.Started)
        {
            Tick(delta);
            return;
        }
        startDelay -= delta;
        // Summed steps end a hair beside the wanted time.
        if (startDelay <= 1e-5f)
            Begin();
    }

    public string ToString(TimeFormat format) => format.Text(Seconds);

    public override string ToString() => ToString(TimeFormat.MinutesAndSeconds);

    protected virtual void PrepareStart() { }

    protected abstract void Tick(float delta);

    protected void RaiseTicked() => OnTicked?.Invoke();

    bool CanTick =>
        State is TimerState.Started or TimerState.StartingDelayed
        && !TimerService.Instance.IsHeldUp(this)
        && condition?.Invoke() != false;

    void Begin()
    {
        State = TimerState.Started;
        OnStarted?.Invoke();
    }
}
