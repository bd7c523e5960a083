using Tormel.Engine.Scene;
using Tormel.Engine.Time;

namespace Tormel.Engine.Motion;

/// <summary>
/// Moves a node for ever, or for some rounds: a pulse, a wiggle, a spin. Stopped, or when its scope ends, it brings the node back to where
/// it stood before.
/// </summary>
/// <param name="steps">One round of it; the resting pose is handed in, so that sizes and places can build on it.</param>
public sealed class LoopAnimation(
    Scope scope,
    Node node,
    Action<Timeline, RestPose> steps,
    LoopKind kind = LoopKind.Restart
) : IDisposable
{
    Timeline? running;
    Timeline? returning;
    RestPose? rest;

    /// <summary>Runs on while the game's time stands still.</summary>
    public bool Unscaled { get; init; }

    /// <summary>How often it plays before it stops by itself; -1 = for ever.</summary>
    public int Rounds { get; init; } = -1;

    public bool IsPlaying => running is { IsRunning: true };

    public void Play()
    {
        if (IsPlaying || scope.IsEnded || !node.IsAlive)
            return;
        returning?.Stop();
        if (rest == null)
        {
            rest = RestPose.Hold(node, this);
            scope.Own(this);
        }
        rest.Restore();
        running = Timeline.In(scope).Loop(Rounds, kind).OnComplete(ComeToRest);
        running.Unscaled = Unscaled;
        steps(running, rest);
    }

    /// <summary>Ends it; the node takes some time to come to rest, or none.</summary>
    public void Stop(float seconds = 0)
    {
        running?.Stop();
        if (rest is not { } pose)
            return;
        if (seconds <= 0 || scope.IsEnded || !node.ActiveInHierarchy || !pose.IsAlive)
        {
            ComeToRest();
            return;
        }
        returning = Timeline
            .In(scope)
            .Then(Tweens.Offset(node, pose.Offset, seconds).By(Ease.InOutSine))
            .With(Tweens.LocalRotate(node, pose.Rotation, seconds).By(Ease.InOutSine))
            .With(Tweens.Scale(node, pose.Scale, seconds).By(Ease.InOutSine))
            .OnComplete(ComeToRest);
        returning.Unscaled = Unscaled;
    }

    public void Dispose() => Stop();

    void ComeToRest()
    {
        returning?.Stop();
        // A node that is gone has taken its pose along.
        if (rest is { IsAlive: true } pose)
        {
            pose.Restore();
            pose.Release(this);
        }
        rest = null;
        scope.Release(this);
    }
}
