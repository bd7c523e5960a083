/*
 * Hangs two small cards on corners of a golden block and lets each grow and shrink in an endless
 * loop, until the block stops being golden and the view destroys its own entity.
 */
namespace Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

/// <summary>Light runs over two corners of a golden block, never over both at once.</summary>
[ViewAsset("Glints")]
sealed class GlintsView : BlockAttachmentView, IGoldenBlockRemovedListener
{
    const float Seconds = 0.5f;
    const float Pause = 1.9f;

    protected override bool StandsUpright => true;

    protected override void Build()
    {
        Add(new(-0.5f, 0.5f, -0.5f), 0.62f, delay: 0);
        // Half of glint plus pause, (0.5 + 1.9) / 2 = 1.2 seconds, so the first glint, over after
        // 0.5, is long gone when this one starts.
        Add(new(0.5f, 0.5f, 0.5f), 0.4f, delay: (Seconds + Pause) / 2);
        ListenLater(() => Scope.Listen<IGoldenBlockRemovedListener>(this, Block));
    }

    public void OnGoldenBlockRemoved(GameEntity entity) => LinkedEntity.isDestroyed = true;

    void Add(Vector3 corner, float size, float delay)
    {
        var card = Add("card");
        card.IsCard = true;
        card.IsInPile = false;
        card.Sign = new("icon:glint", Color.White, 1);
        card.Node.LocalPosition = corner;
        card.Node.LocalScale = Vector3.Zero;
        Timeline
            .In(Scope)
            .At(delay, Tweens.Scale(card.Node, size, Seconds / 2).By(Ease.InOutSine))
            .Then(Tweens.Scale(card.Node, 0, Seconds / 2).By(Ease.InOutSine))
            .Wait(Pause)
            .Loop();
    }
}
