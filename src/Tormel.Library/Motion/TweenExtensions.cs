/*
 * Adds waiting, looping and delays to timelines, and builds tweens that scale or turn nodes. The
 * waits watch only IsRunning, so a timeline that finished and one that was stopped look the same
 * to them. PlayAsync builds on Play and on such a wait, and adds the stop on cancelling. The
 * overloads that take a configuration bend the progress with Curve.At first and wrap the tween in
 * its delay last, so that the easing covers the movement and not the wait before it.
 */
using Tormel.Library.Scene;

namespace Tormel.Library.Motion;

/// <summary>Waiting for timelines. They start by themselves, so playing one only means not to stop it.</summary>
public static class TweenExtensions
{
    public static Task AsyncWaitForCompletion(this Timeline tween) =>
        Async.TaskExtensions.AwaitUntil(() => !tween.IsRunning);

    public static Task AsyncWaitForKill(this Timeline tween) => tween.AsyncWaitForCompletion();

    public static void Play(this Timeline tween, bool instantly)
    {
        if (instantly)
            tween.Stop(complete: true);
    }

    /// <summary>Cancelling stops it where it is; that is no error.</summary>
    public static async Task PlayAsync(this Timeline tween, bool instantly, CancellationToken token)
    {
        // Asked before Play, because a call that is already cancelled must not jump to the end
        // even when instantly is set.
        if (token.IsCancellationRequested)
        {
            tween.Stop();
            return;
        }
        tween.Play(instantly);
        await tween.AwaitCompletitionOrKill(token);
        // The wait ends for a finished timeline as well as for a cancelled one, so the token is
        // asked again to tell them apart.
        if (token.IsCancellationRequested)
            tween.Stop();
    }

    public static Task PlayAsync(this Timeline tween, CancellationToken token) =>
        tween.PlayAsync(false, token);

    public static Task AwaitCompletitionOrKill(this Timeline tween, CancellationToken token) =>
        Async.TaskExtensions.AwaitUntil(() => !tween.IsRunning, token);

    /// <summary>
    /// A timeline that is no longer running comes back unchanged; a count of -1 stands for no end.
    /// </summary>
    public static Timeline SetLoopInfinitely(
        this Timeline tween,
        LoopKind loopType = LoopKind.Restart
    ) => tween.IsRunning ? tween.Loop(-1, loopType) : tween;

    public static Timeline SetMaxLoops(this Timeline tween, LoopKind loopType = LoopKind.Restart) =>
        tween.IsRunning ? tween.Loop(int.MaxValue, loopType) : tween;

    /// <summary>Makes the wait before a tween a part of it.</summary>
    public static Tween ExtraSequenceFix(this Tween tween, float delay = 0) =>
        Timeline.Group(part => part.At(delay, tween));

    /// <summary>Grows about a point that stays where it is.</summary>
    public static Tween DOScaleFromPosition(
        this Node target,
        Vector3 origin,
        Vector3 endValue,
        float duration,
        bool isWorldPosition = true
    )
    {
        // Shared by the two callbacks below: the first records the scale and place at the start,
        // the second reckons each step from them.
        var (scale, place) = (Vector3.One, Vector3.Zero);
        return new(
            duration,
            () =>
            {
                scale = target.LocalScale;
                place = isWorldPosition ? target.Position : target.LocalPosition;
            },
            t =>
            {
                // The clamp holds back an easing that overshoots, so the scale stays between its
                // start and endValue.
                var now = Vector3.Lerp(scale, endValue, Math.Clamp(t, 0, 1));
                // Reckoned from the start each time: growing from nothing has no factor from step to step.
                var factor = MathF.Abs(scale.X) < 1e-6f ? 1 : now.X / scale.X;
                target.LocalScale = now;
                // The distance to the origin grows as the X scale does: from scale 1 to 2 with
                // origin 1 and place 3, halfway gives factor 1.5 and place 4. The flag is turned
                // round because Place asks for local space.
                target.Place(origin + (place - origin) * factor, !isWorldPosition);
            },
            target
        );
    }

    /// <inheritdoc cref="DOScaleFromPosition(Node, Vector3, Vector3, float, bool)"/>
    public static Tween DOScaleFromPosition(
        this Node target,
        Vector3 scaleOrigin,
        float matchLiftScale,
        float matchLiftDuration,
        bool isWorldPosition = true
    ) =>
        target.DOScaleFromPosition(
            scaleOrigin,
            new Vector3(matchLiftScale),
            matchLiftDuration,
            isWorldPosition
        );
}

public static class TransformTweenExtensions
{
    public static Tween DOScale(this Node node, Vector3TweenConfiguration configuration) =>
        Tweens
            .Scale(node, configuration.Value, configuration.Duration)
            .By(t => Curve.At(configuration.Easing, t))
            .ExtraSequenceFix(configuration.Delay);

    /// <summary>
    /// Each part brings its own delay, so the pause between the two is SustainTime plus the Delay
    /// of the end configuration.
    /// </summary>
    public static Tween DOScale(this Node node, Vector3StartEndTweenConfiguration configuration) =>
        Timeline.Group(part =>
            part.Then(node.DOScale(configuration.StartVector3TweenConfiguration))
                .Wait(configuration.SustainTime)
                .Then(node.DOScale(configuration.EndVector3TweenConfiguration))
        );

    /// <summary>Turns to an angle about the z axis, leaving the other two as they are.</summary>
    public static Tween DOLocalRotateZ(
        this Node node,
        float value,
        float duration,
        RotateMode rotateMode = RotateMode.Shortest
    )
    {
        var angles = node.Rotation.ToEuler();
        if (rotateMode == RotateMode.Shortest)
            return Tweens.LocalRotate(
                node,
                Rotations.FromEuler(angles with { Z = value }),
                duration
            );
        // Tweens the angle as a number, so that 0 to 720 makes two full turns. A target rotation
        // couldn't ask for that, since 720 and 0 degrees are the same orientation.
        return Tweens.Float(
            () => node.LocalRotation.ToEuler().Z,
            value,
            duration,
            z => node.LocalRotation = Rotations.FromEuler(angles with { Z = z })
        );
    }

    public static Tween DOLocalRotateZ(
        this Node node,
        RotationFloatTweenConfiguration configuration
    ) =>
        node.DOLocalRotateZ(configuration.Value, configuration.Duration, configuration.RotateMode)
            .By(t => Curve.At(configuration.Easing, t))
            .ExtraSequenceFix(configuration.Delay);
}
