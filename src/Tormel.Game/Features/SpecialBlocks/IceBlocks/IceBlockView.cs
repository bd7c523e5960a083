using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Features.SpecialBlocks.IceBlocks;

/// <summary>A clear shell with snow on it, which cracks, falls into pieces and sets its block free.</summary>
[ViewAsset("IceBlock")]
sealed class IceBlockView : BlockAttachmentView, IIceBlockMovesLeftListener
{
    static readonly BitsLook crumbs = new(
        new("crumb"),
        Count: 12,
        Speed: 3.5f,
        Colors: [Color.Hex(0xA8E4FF)]
    );

    protected override bool StandsUpright => true;

    protected override float BlockSize => 0.8f;

    protected override void Build()
    {
        Show(LinkedEntity.iceBlockMovesLeft.Value);
        ListenLater(() => Scope.Listen<IIceBlockMovesLeftListener>(this, LinkedEntity));
    }

    public void OnIceBlockMovesLeft(GameEntity entity, int value)
    {
        Bits.Burst(crumbs, Node.Position, Color.White);
        Sounds.Play(Sound.IceMelts, pitch: Sounds.Climb(Math.Max(0, 2 - value)));
        Show(value);
    }

    void Show(int left)
    {
        Clear();
        if (left < 1)
        {
            Add("ice-chunks", Finish.Ice, 0.7f);
            return;
        }
        var shell = Add("ice-shell", Finish.Ice, 0.4f);
        if (left == 1)
            shell.Sign = new("icon:crack-2", Color.White, 0.9f);
        Add(left == 1 ? "ice-snow-2" : "ice-snow-3");
    }
}
