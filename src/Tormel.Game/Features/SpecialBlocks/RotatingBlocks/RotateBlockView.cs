namespace Tormel.Game.Features.SpecialBlocks.RotatingBlocks;

/// <summary>White wheels on both ends of the axle about which the block turns.</summary>
[ViewAsset("RotateBlock")]
sealed class RotateBlockView : BlockAttachmentView
{
    protected override float BlockSize => 0.9f;

    protected override void Build()
    {
        Add("rotate-mark");
        // Only its ends stick out of the wheels, so the arrow is seen on those alone.
        var axle = Add("plain-cube");
        axle.Node.LocalScale = new(1.06f, 0.6f, 0.6f);
        axle.Sign = new("icon:retry", Color.Hex(0x7B57F5), 0.9f);
    }
}
