using System.Numerics;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Time.Timers;

/// <summary>
/// Counts down, once or in several loops (-1 = for ever), each with a fixed duration or a random one between two
/// values.
/// </summary>
public sealed class CountdownTimer : Timer
{
    readonly Vector2? randomDuration;
    readonly int loopCount;
    int remainingLoopCount;
    float duration;

    /// <summary>After the last loop, before <see cref="Timer.OnStopped"/>.</summary>
    public event Action? OnCountdownComplete;

    /// <summary>After every loop but the last.</summary>
    public event Action? OnLoopComplete;

    /// <summary>The duration of the current loop.</summary>
    public float InitialDuration { get; private set; }

    /// <summary>The share that is left; 0 before the first start.</summary>
    public float CountdownPercent =>
        InitialDuration > 0 ? Math.Max(0, Seconds / InitialDuration) : 0;

    public CountdownTimer(float duration, int loopCount = 1)
        : this(null, duration, loopCount) { }

    public CountdownTimer(float duration, Action onComplete, int loopCount = 1)
        : this(duration, loopCount) => OnCountdownComplete += onComplete;

    public CountdownTimer(string? id, float durationInSeconds, int loopCount = 1)
        : base(id)
    {
        this.loopCount = loopCount;
        SetDuration(durationInSeconds);
    }

    /// <param name="randomDuration">The shortest and the longest duration.</param>
    public CountdownTimer(Vector2 randomDuration, int loopCount = 1)
        : this(null, randomDuration, loopCount) { }

    public CountdownTimer(string? id, Vector2 randomDuration, int loopCount = 1)
        : base(id)
    {
        this.loopCount = loopCount;
        this.randomDuration = randomDuration;
    }

    public void SetDuration(float duration) => Seconds = this.duration = duration;

    /// <summary>Loops left in the current run; the next start counts from the beginning.</summary>
    public void SetLoopCount(int loopCount) => remainingLoopCount = loopCount;

    protected override void PrepareStart()
    {
        remainingLoopCount = loopCount;
        DrawDuration();
    }

    protected override void Tick(float delta)
    {
        if (Seconds > 0)
        {
            Seconds -= delta;
            // Summed steps end a hair beside the wanted time.
            if (Seconds < 1e-5f)
                Seconds = 0;
            RaiseTicked();
            return;
        }
        if (remainingLoopCount != -1 && --remainingLoopCount == 0)
            Complete();
        else
        {
            OnLoopComplete?.Invoke();
            DrawDuration();
        }
    }

    void Complete()
    {
        var start = Starts;
        OnCountdownComplete?.Invoke();
        // Whoever heard of it may have started it anew.
        if (start == Starts)
            Stop();
    }

    void DrawDuration() =>
        Seconds = InitialDuration = randomDuration is { } range
            ? RandomService.Game.Float(range.X, range.Y)
            : duration;
}
