using Tormel.Engine.Time;

namespace Tormel.Engine.Motion;

public enum LoopKind
{
    /// <summary>Each round begins at the start.</summary>
    Restart,

    /// <summary>Every second round runs backwards; calls are made on the way there only.</summary>
    Yoyo,
}

/// <summary>
/// Tweens and calls on one time axis. It starts by itself, in the step in which it was made, and ends with its
/// scope.
/// </summary>
public sealed class Timeline : IDisposable
{
    readonly Scope scope;
    readonly Sequence sequence;
    Action? completed;
    TaskCompletionSource? played;
    double time;
    double lastStart;
    int rounds = 1;
    int round;
    LoopKind kind;
    bool held;

    public float TimeScale { get; set; } = 1;

    /// <summary>Runs on while the game's time stands still.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Moves after the late updates of behaviours instead of before them.</summary>
    public bool Late { get; set; }

    /// <summary>True from its making until it has played or was stopped.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Seconds of one round.</summary>
    public float Duration => (float)sequence.End;

    /// <summary>Seconds into the current round.</summary>
    public float Time => (float)time;

    internal bool IsListed { get; set; }

    Timeline(Scope scope)
    {
        this.scope = scope;
        sequence = new Sequence(scope.Host.Settings.OnError);
    }

    public static Timeline In(Scope scope)
    {
        var timeline = new Timeline(scope);
        timeline.Run();
        return timeline;
    }

    /// <summary>Several tweens as one, so that one ease bends them as a whole.</summary>
    public static Tween Group(Action<Timeline> build)
    {
        var part = new Timeline(Host.Current.Scope);
        build(part);
        var sequence = part.sequence;
        var last = 0.0;
        var tween = new Tween(part.Duration, static () => { }, Apply) { Inner = sequence };
        return tween.By(Ease.Linear);

        void Apply(float share)
        {
            var next = share * sequence.End;
            if (next < last)
                sequence.Backward(next);
            else
                sequence.Forward(next);
            last = next;
        }
    }

    /// <summary>After all that is on the timeline so far.</summary>
    public Timeline Then(Tween tween) => At((float)sequence.End, tween);

    public Timeline Then(Action action) => At((float)sequence.End, action);

    /// <summary>Beside the tween added last, or some time after the start of that one.</summary>
    public Timeline With(Tween tween, float delay = 0)
    {
        sequence.Add(lastStart + delay, tween);
        return this;
    }

    public Timeline At(float seconds, Tween tween)
    {
        lastStart = seconds;
        sequence.Add(seconds, tween);
        return this;
    }

    public Timeline At(float seconds, Action action)
    {
        sequence.Add(seconds, null, action);
        return this;
    }

    public Timeline Wait(float seconds)
    {
        sequence.End += seconds;
        return this;
    }

    /// <summary>Rounds to play; -1 = for ever.</summary>
    public Timeline Loop(int rounds = -1, LoopKind kind = LoopKind.Restart)
    {
        this.rounds = rounds;
        this.kind = kind;
        return this;
    }

    /// <summary>Called after the last round, also when <see cref="Stop"/> jumps to its end.</summary>
    public Timeline OnComplete(Action action)
    {
        completed += action;
        return this;
    }

    /// <summary>Ends when the timeline has played or was stopped; cancelled if its scope ends first.</summary>
    public Task Played
    {
        get
        {
            if (!IsRunning)
                return Task.CompletedTask;
            played ??= new();
            return played.Task;
        }
    }

    /// <summary>Jumps to a time of the first round without making calls and, if asked to, stays there.</summary>
    public void Goto(float seconds, bool hold = false)
    {
        round = 0;
        time = Math.Clamp(seconds, 0, sequence.End);
        held = hold;
        sequence.Goto(time);
        Run();
    }

    /// <summary>Plays it from the start, also after its end.</summary>
    public void Restart() => Goto(0);

    /// <summary>Ends it. With <paramref name="complete"/> the end state is reached and the calls still due are made.</summary>
    public void Stop(bool complete = false)
    {
        if (!IsRunning)
            return;
        if (complete)
            Complete();
        else
            End();
    }

    public void Dispose()
    {
        if (scope.IsEnded)
            played?.TrySetCanceled();
        Stop();
    }

    internal void Advance(double seconds)
    {
        if (!IsRunning || held)
            return;
        time += seconds * TimeScale;
        while (time >= sequence.End - Sequence.Tolerance)
        {
            if (round == rounds - 1)
            {
                Complete();
                return;
            }
            if (!MoveTo(sequence.End))
                return;
            if (sequence.IsGone)
            {
                End();
                return;
            }
            time = Math.Max(0, time - sequence.End);
            round++;
            if (!IsBackwards(round))
                sequence.Backward(0);
            // A round without length would never let go.
            if (sequence.End <= Sequence.Tolerance)
                return;
        }
        MoveTo(time);
    }

    bool MoveTo(double target)
    {
        if (!IsBackwards(round))
            return sequence.Forward(target);
        sequence.Backward(sequence.End - target);
        return true;
    }

    bool IsBackwards(int number) => kind == LoopKind.Yoyo && number % 2 == 1;

    void Complete()
    {
        if (!MoveTo(sequence.End))
            return;
        if (rounds > 0 && IsBackwards(rounds - 1) != IsBackwards(round))
        {
            round = rounds - 1;
            MoveTo(sequence.End);
        }
        time = sequence.End;
        End(completed);
    }

    void Run()
    {
        if (IsRunning)
            return;
        IsRunning = true;
        scope.Host.Animator.Add(this);
        scope.Own(this);
    }

    void End(Action? calls = null)
    {
        IsRunning = false;
        sequence.Interrupt();
        scope.Release(this);
        // The calls may start it anew.
        var waiting = played;
        played = null;
        foreach (var call in Delegate.EnumerateInvocationList(calls))
            Sequence.Call(call, scope.Host.Settings.OnError);
        waiting?.TrySetResult();
    }
}
