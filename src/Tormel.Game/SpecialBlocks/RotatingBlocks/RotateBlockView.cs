using Tormel.Game.Ui.Views;

namespace Tormel.Game.SpecialBlocks.RotatingBlocks;

/// <summary>White wheels on both ends of the axle about which the block turns.</summary>
[ViewAsset(Asset)]
sealed class RotateBlockView : BlockAttachmentView
{
    public const string Asset = "RotateBlock";

    protected override float BlockSize => 0.9f;

    protected override void Build() => Add("rotate-mark");
}
