using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Features.SpecialBlocks.SlimeBlocks;

/// <summary>A green shell that shows how many blocks still have to leave. It gets thinner, swells and bursts.</summary>
[ViewAsset("SlimeBlock")]
sealed class SlimeBlockView : BlockAttachmentView, ISlimeBlockRemainingMovesListener
{
    const int Thin = 5;

    static readonly BitsLook drops = new(
        new("bit-ball", Finish.Slime),
        Count: 14,
        Speed: 2.5f,
        Colors: [Color.Hex(0xB4EC3A), Color.Hex(0x8AD60F)]
    );

    ModelRenderer shell = null!;
    Timeline? shaking;

    protected override bool StandsUpright => true;

    protected override float BlockSize => 0.86f;

    protected override float EndSeconds => 0.08f;

    protected override void Build()
    {
        shell = Add("slime-shell", Finish.Slime);
        Add("slime-drips", Finish.Slime);
        Show(LinkedEntity.slimeBlockRemainingMoves.Value);
        ListenLater(() => Scope.Listen<ISlimeBlockRemainingMovesListener>(this, LinkedEntity));
    }

    public void OnSlimeBlockRemainingMoves(GameEntity entity, int value)
    {
        if (value <= 0)
            return;
        Show(value);
        shaking?.Stop(complete: true);
        shaking = Timeline
            .In(Scope)
            .Then(Tweens.PunchScale(Node, new(0.12f), 0.3f))
            .With(Tweens.PunchScale(BlockView.Visuals.Node, new(0.12f), 0.3f));
        Sounds.Play(Sound.BlockBump, 0.5f);
    }

    protected override void PlayEnd()
    {
        shaking?.Stop(complete: true);
        Sounds.Play(Sound.SlimePops);
        Bits.Burst(drops, Node.Position, Color.White);
        Timeline.In(Scope).Then(Tweens.Scale(Node, 1.15f, EndSeconds));
    }

    void Show(int moves)
    {
        shell.Sign = new($"{moves}", Color.Hex(0x2A2257), 0.5f);
        shell.Alpha = moves > Thin ? 0.78f : 0.62f;
    }
}
