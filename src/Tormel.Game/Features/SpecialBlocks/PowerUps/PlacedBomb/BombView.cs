namespace Tormel.Game.Features.SpecialBlocks.PowerUps.PlacedBomb;

/// <summary>Pops up where the block was, and flashes faster than one can run.</summary>
[ViewAsset("BombV2Block")]
sealed class BombView : BlockAttachmentView
{
    const float PopSeconds = 0.6f;
    const float FirstFlash = 0.55f;
    const float FlashSeconds = 0.05f;

    protected override bool StandsUpright => true;

    protected override float BlockSize => 0;

    protected override void Build()
    {
        var body = Add("bomb-placed");
        var motion = Timeline.In(Scope).Then(Tweens.PunchScale(Node, new(0.5f), PopSeconds));
        for (
            var (time, on) = (FirstFlash, true);
            time < Bomb.FuseSeconds;
            time += FlashSeconds, on = !on
        )
        {
            var flash = Color.White.WithAlpha(on ? 0.7f : 0);
            motion.At(time, () => body.Flash = flash);
        }
    }
}
