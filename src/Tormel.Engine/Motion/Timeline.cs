using System.Numerics;
using Tormel.Engine.Scene;
using Tormel.Engine.Time;

namespace Tormel.Engine.Motion;

public enum LoopKind
{
    /// <summary>Each round begins at the start.</summary>
    Restart,

    /// <summary>Every second round runs backwards.</summary>
    Yoyo,
}

/// <summary>
/// Tweens and calls on one time axis. It starts by itself in the next step and ends with its scope.
/// </summary>
public sealed class Timeline : IDisposable
{
    public float TimeScale { get; set; } = 1;

    /// <summary>Runs on while the game's time stands still.</summary>
    public bool Unscaled { get; set; }
    public bool IsRunning => throw new NotImplementedException();
    public float Duration => throw new NotImplementedException();
    public float Time => throw new NotImplementedException();

    public static Timeline In(Scope scope) => throw new NotImplementedException();

    /// <summary>After all that is on the timeline so far.</summary>
    public Timeline Then(Tween tween) => throw new NotImplementedException();

    public Timeline Then(Action action) => throw new NotImplementedException();

    /// <summary>Beside the tween added last.</summary>
    public Timeline With(Tween tween) => throw new NotImplementedException();

    public Timeline At(float seconds, Tween tween) => throw new NotImplementedException();

    public Timeline At(float seconds, Action action) => throw new NotImplementedException();

    public Timeline Wait(float seconds) => throw new NotImplementedException();

    /// <summary>Rounds to play; -1 = for ever.</summary>
    public Timeline Loop(int rounds = -1, LoopKind kind = LoopKind.Restart) =>
        throw new NotImplementedException();

    public Timeline OnComplete(Action action) => throw new NotImplementedException();

    /// <summary>Jumps to a time and, if asked to, stays there.</summary>
    public void Goto(float seconds, bool hold = false) => throw new NotImplementedException();

    /// <summary>Ends it. With <paramref name="complete"/> the end state is reached and the calls still due are made.</summary>
    public void Stop(bool complete = false) => throw new NotImplementedException();

    /// <summary>Ends when the timeline has played or was stopped.</summary>
    public Task Played => throw new NotImplementedException();

    public void Dispose() => Stop();
}

/// <summary>One value on its way. The start is read when the tween begins.</summary>
public sealed class Tween(float duration, Action begin, Action<float> apply)
{
    public float Duration { get; } = duration;
    public EaseFunction Ease { get; private set; } = Motion.Ease.OutQuad;

    internal void Begin() => begin();

    internal void Apply(float share) => apply(share);

    public Tween By(EaseFunction ease)
    {
        Ease = ease;
        return this;
    }
}

/// <summary>Something whose whole picture can fade.</summary>
public interface IFade
{
    float Alpha { get; set; }
}

public static class Tweens
{
    public static Tween Move(Node node, Vector3 to, float s) => throw new NotImplementedException();

    public static Tween LocalMove(Node node, Vector3 to, float s) =>
        throw new NotImplementedException();

    public static Tween Rotate(Node node, Quaternion to, float s) =>
        throw new NotImplementedException();

    /// <summary>Turns by Euler degrees about the node's own axes, full turns included.</summary>
    public static Tween RotateByLocal(Node node, Vector3 degrees, float s) =>
        throw new NotImplementedException();

    public static Tween Scale(Node node, Vector3 to, float s) =>
        throw new NotImplementedException();

    public static Tween Scale(Node node, float to, float s) => Scale(node, new Vector3(to), s);

    public static Tween Alpha(IFade target, float to, float s) =>
        throw new NotImplementedException();

    public static Tween Float(float from, float to, float s, Action<float> set) =>
        throw new NotImplementedException();

    public static Tween Float(Func<float> get, float to, float s, Action<float> set) =>
        throw new NotImplementedException();

    public static Tween PunchPosition(
        Node node,
        Vector3 by,
        float s,
        int vibrato = 10,
        float elasticity = 1
    ) => throw new NotImplementedException();

    public static Tween PunchScale(
        Node node,
        Vector3 by,
        float s,
        int vibrato = 10,
        float elasticity = 1
    ) => throw new NotImplementedException();

    public static Tween ShakePosition(
        Node node,
        float s,
        Vector3 strength,
        int vibrato = 10,
        float randomness = 90,
        bool fade = true
    ) => throw new NotImplementedException();

    public static Tween ShakeRotation(
        Node node,
        float s,
        Vector3 strength,
        int vibrato = 10,
        float randomness = 90,
        bool fade = true
    ) => throw new NotImplementedException();
}
