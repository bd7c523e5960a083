namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Highlight;

/// <summary>A shining frame that breathes as long as the tool rests, and goes along when its block leaves.</summary>
[ViewAsset("HighlightedBlockView")]
sealed class HighlightView : BlockAttachmentView
{
    const float FadeSeconds = 0.3f;
    const float BreathSeconds = 0.9f;

    ModelRenderer frame = null!;

    protected override float EndSeconds => FadeSeconds;

    protected override void Build()
    {
        frame = Add("highlight", Finish.Bright, 0);
        Fade(1);
        Timeline
            .In(Scope)
            .Then(Tweens.Scale(frame.Node, 1.04f, BreathSeconds / 2).By(Ease.InOutSine))
            .Loop(kind: LoopKind.Yoyo);
        Scope.After(
            Configs.TormelPowerUpHighlight.RechargeTimeSeconds,
            () => LinkedEntity.isDestroyed = true,
            unscaled: true
        );
    }

    protected override void PlayEnd() => Fade(0);

    void Fade(float to) =>
        Timeline
            .In(Scope)
            .Then(Tweens.Float(() => frame.Alpha, to, FadeSeconds, alpha => frame.Alpha = alpha));
}
