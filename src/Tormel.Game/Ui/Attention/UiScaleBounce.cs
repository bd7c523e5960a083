namespace Tormel.Game.Ui.Attention;

/// <summary>Grows and shrinks all the time.</summary>
public sealed class UiScaleBounce : UiAnimation
{
    public float ScaleMultiplier { get; init; } = 1.1f;

    /// <summary>Seconds of one way.</summary>
    public float AnimationDuration { get; init; } = 0.6f;

    protected override LoopKind Kind => LoopKind.Yoyo;
    protected override float CalmTime => AnimationDuration;

    protected override void Build(Timeline round, RestPose rest) =>
        round.Then(
            Tweens.Scale(Node, rest.Scale * ScaleMultiplier, AnimationDuration).By(Ease.InOutSine)
        );
}
