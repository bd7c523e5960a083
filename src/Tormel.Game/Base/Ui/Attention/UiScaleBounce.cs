/*
 * Scales the node to a multiple of its rest scale and back, each way taking AnimationDuration. A
 * multiplier below 1 shrinks it first.
 */
namespace Tormel.Game.Base.Ui.Attention;

/// <summary>Grows and shrinks.</summary>
public sealed class UiScaleBounce : UiAnimation
{
    public float ScaleMultiplier { get; init; } = 1.1f;

    /// <summary>Seconds of one way.</summary>
    public float AnimationDuration { get; init; } = 0.6f;

    /// <summary>
    /// Stopped while shown, it gets as long to settle as one way takes.
    /// </summary>
    protected override float CalmTime => AnimationDuration;

    protected override void Build(Timeline round, RestPose rest) =>
        round.Then(ScaleTo(rest.Scale * ScaleMultiplier)).Then(ScaleTo(rest.Scale));

    Tween ScaleTo(Vector3 scale) => Tweens.Scale(Node, scale, AnimationDuration).By(Ease.InOutSine);
}
