using Tormel.Engine.Scene;

namespace Tormel.Engine.Motion;

/// <summary>
/// One value on its way. The start is read when the tween begins, so tweens of the same value can follow each
/// other. With a node it ends by itself once the node is gone.
/// </summary>
public sealed class Tween(float duration, Action begin, Action<float> apply, Node? node = null)
{
    public float Duration { get; } = duration;

    /// <summary>Fast at first, slowing down, unless another one is chosen with <see cref="By"/>.</summary>
    public EaseFunction Ease { get; private set; } = Motion.Ease.OutQuad;

    /// <summary>What a group of tweens is made of.</summary>
    internal Sequence? Inner { get; init; }

    internal bool IsGone => node is { IsAlive: false };

    internal void Begin() => begin();

    internal void Apply(float share) => apply(Ease(share));

    public Tween By(EaseFunction ease)
    {
        Ease = ease;
        return this;
    }
}
