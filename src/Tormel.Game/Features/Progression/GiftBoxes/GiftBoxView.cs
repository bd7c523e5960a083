using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>A wrapped box among the blocks. Those of the endless mode are offered at a tap; others only wiggle until the level is cleared. An offered box comes forward.</summary>
[ViewAsset("GiftBoxView")]
sealed class GiftBoxView : FoundThingView, IGiftBoxToCollectListener, IGiftBoxForceCollectListener
{
    const float ComeTime = 0.35f;

    Node box = null!;
    Node lid = null!;
    Timeline? motion;

    protected override void Make()
    {
        base.Make();
        box = Add("gift-box");
        lid = Add("gift-lid");
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        ListenLater(() =>
        {
            Scope.Listen<IGiftBoxToCollectListener>(this, entity);
            Scope.Listen<IGiftBoxForceCollectListener>(this, entity);
        });
    }

    public void OnGiftBoxForceCollect(GameEntity entity) => Press();

    protected override void Press()
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
        Sounds.Play(Sound.BlockBump);
        if (LinkedEntity.isTapToCollect && Contexts.game.giftBoxToCollectEntity == null)
        {
            LinkedEntity.isGiftBoxToCollect = true;
            return;
        }
        motion?.Stop(complete: true);
        // The lid jumps ahead of the box.
        motion = Timeline
            .In(Scope)
            .At(0, Tweens.PunchPosition(lid, new(0, 0.18f, 0), 0.4f, 2, 0))
            .At(0.04f, Tweens.PunchPosition(box, new(0, 0.05f, 0), 0.4f, 2, 0))
            .At(0, Tweens.ShakeRotation(Node, 0.5f, new(2, 10, 2)));
    }

    /// <summary>The popup shows it large, so it leaves the scene towards the player.</summary>
    public void OnGiftBoxToCollect(GameEntity entity)
    {
        motion?.Stop(complete: true);
        var camera = Host.Current.Scene.MainCamera!.Node;
        motion = Timeline
            .In(Scope)
            .At(
                0,
                Tweens
                    .Move(Node, Vector3.Lerp(Node.Position, camera.Position, 0.25f), ComeTime)
                    .By(Ease.InSine)
            )
            .At(0, Tweens.Scale(Node, 0, ComeTime).By(Ease.InBack));
    }
}
