namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Highlight;

/// <summary>
/// A shining frame around each cell of the block. It breathes as long as the tool rests, and goes along when its block
/// leaves.
/// </summary>
[ViewAsset("HighlightedBlockView")]
sealed class HighlightView : BlockAttachmentView
{
    const float FadeSeconds = 0.3f;
    const float BreathSeconds = 0.9f;

    readonly List<ModelRenderer> frames = [];

    protected override float EndSeconds => FadeSeconds;

    protected override void Build()
    {
        foreach (var cell in Block.blockVolume.Values)
        {
            var frame = Add("highlight", Finish.Bright, 0);
            frame.Node.LocalPosition = cell;
            frames.Add(frame);
            Timeline
                .In(Scope)
                .Then(Tweens.Scale(frame.Node, 1.04f, BreathSeconds / 2).By(Ease.InOutSine))
                .Loop(kind: LoopKind.Yoyo);
        }
        Fade(1);
        Scope.After(
            Configs.TormelPowerUpHighlight.RechargeTimeSeconds,
            () => LinkedEntity.isDestroyed = true,
            unscaled: true
        );
    }

    protected override void PlayEnd() => Fade(0);

    void Fade(float to)
    {
        foreach (var frame in frames)
            Timeline
                .In(Scope)
                .Then(
                    Tweens.Float(() => frame.Alpha, to, FadeSeconds, alpha => frame.Alpha = alpha)
                );
    }
}
