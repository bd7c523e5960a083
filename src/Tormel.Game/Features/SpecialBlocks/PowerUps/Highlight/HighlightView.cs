using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Highlight;

/// <summary>
/// A shining frame around the block, or around each end of a linked one. It breathes as long as the tool rests, and goes
/// along when its block leaves.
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
        var cells = Block.blockVolume.Values.Select(static cell => (Vector3)cell).ToArray();
        if (BlockService.IsLinkedBlock(Block))
            foreach (var end in cells)
                Frame(end, end);
        else
            Frame(cells.Aggregate(Vector3.Min), cells.Aggregate(Vector3.Max));
        Fade(1);
        Scope.After(
            Configs.TormelPowerUpHighlight.RechargeTimeSeconds,
            () => LinkedEntity.isDestroyed = true,
            unscaled: true
        );
    }

    void Frame(Vector3 first, Vector3 last)
    {
        var frame = Add("highlight", Finish.Bright, 0);
        frame.Node.LocalPosition = (first + last) / 2;
        var size = frame.Node.LocalScale = last - first + Vector3.One;
        frames.Add(frame);
        Timeline
            .In(Scope)
            .Then(Tweens.Scale(frame.Node, size * 1.04f, BreathSeconds / 2).By(Ease.InOutSine))
            .Loop(kind: LoopKind.Yoyo);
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
