namespace Tormel.Game.Features.Modes.ScavengerHunt;

/// <summary>A white block with the hidden thing on all its sides.</summary>
[ViewAsset("HuntItem")]
sealed class HuntItemView : BlockAttachmentView
{
    protected override float BlockSize => 0;

    protected override void Build()
    {
        var block = Add("block");
        block.HasArrow = true;
        block.ArrowStyle = ArrowStyle.Badge;
        block.ArrowColor = BlockView.Visuals.Color;
        var kind = LinkedEntity.scavengerHuntBlock.CollectableID;
        block.Sign = new($"sticker:{Configs.ScavengerHunt.CollectableSprites[kind]}", Color.White);
        Node.LocalScale = Vector3.Zero;
        Timeline.In(Scope).Then(Tweens.Scale(Node, 1, 0.5f).By(Ease.OutBack));
    }
}
