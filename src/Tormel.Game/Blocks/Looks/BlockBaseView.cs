using Tormel.Game.Ui.Modals;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Blocks.Looks;

/// <summary>What all block-like things share: their place in the pile and the way they appear.</summary>
public abstract class BlockBaseView : StageView, IFadingInListener
{
    Timeline? appearing;
    ScheduledCall? waiting;

    protected Vector3 PlaceInPile => (Vector3)LinkedEntity!.orientation.Position;

    protected Quaternion TurnInPile => LinkedEntity!.orientation.Rotation;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddFadingInListener(this);
        Node.LocalPosition = PlaceInPile;
        Node.LocalRotation = TurnInPile;
        Node.LocalScale = Vector3.Zero;
    }

    public override void Unlink()
    {
        waiting?.Cancel();
        appearing?.Stop();
        if (LinkedEntity is { isEnabled: true, hasFadingInListener: true } entity)
            entity.RemoveFadingInListener(this);
        base.Unlink();
    }

    public void OnFadingIn(GameEntity entity)
    {
        waiting?.Cancel();
        if (ModalService.HasAnyModalUi)
        {
            waiting = Host.Current.Scope.EveryStep(() =>
            {
                if (ModalService.HasAnyModalUi)
                    return;
                waiting!.Cancel();
                Appear();
            });
            return;
        }
        Appear();
    }

    /// <summary>Flies in from outside; blocks near the middle come first.</summary>
    void Appear()
    {
        if (LinkedEntity is not { isEnabled: true, isDestroyed: false } entity)
            return;
        var config = Configs.TormelEffects;
        var bounds = Contexts.game.levelBounds.Value;
        var place = PlaceInPile;
        var inwards = bounds.Center - place;
        inwards = inwards.Length() < 0.001f ? Vector3.UnitY : Vector3.Normalize(inwards);
        var rank = Vector3.Distance(place, bounds.Center) / bounds.Extents.Length();
        var delay = (rank + RandomService.View.Float(0, rank)) * config.FadeInOffset;
        var turn = TurnInPile;

        appearing?.Stop();
        Node.LocalScale = Vector3.Zero;
        Node.LocalPosition = place - inwards * config.FadeInDistance;
        Node.LocalRotation = Quaternion.CreateFromYawPitchRoll(
            RandomService.View.Float(-MathF.PI, MathF.PI),
            RandomService.View.Float(-MathF.PI, MathF.PI),
            RandomService.View.Float(-MathF.PI, MathF.PI)
        );
        appearing = Timeline
            .In(Host.Current.Scope)
            .At(delay, Tweens.Scale(Node, 1, config.FadeInDuration / 2))
            .At(delay, Tweens.LocalMove(Node, place, config.FadeInDuration).By(Ease.OutCubic))
            .At(
                delay,
                Tweens.LocalRotate(Node, turn, config.FadeInDuration * 0.95f).By(Ease.OutSine)
            )
            .OnComplete(() =>
            {
                if (entity is { isEnabled: true, isDestroyed: false })
                    entity.isFadingIn = false;
            });
    }
}
