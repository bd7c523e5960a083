namespace Tormel.Game.Ui.Attention;

/// <summary>Grows and shrinks all the time.</summary>
public sealed class UiScaleBounce : UiAnimation
{
    public float ScaleMultiplier { get; init; } = 1.1f;

    /// <summary>Seconds of one way.</summary>
    public float AnimationDuration { get; init; } = 0.6f;

    protected override void Build(Timeline round) =>
        round
            .Loop(-1, LoopKind.Yoyo)
            .Then(Tweens.Scale(Element, ScaleMultiplier, AnimationDuration).By(Ease.InOutSine));
}
