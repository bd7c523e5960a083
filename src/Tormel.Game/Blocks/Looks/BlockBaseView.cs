using Tormel.Game.Blocks.Layers;

namespace Tormel.Game.Blocks.Looks;

/// <summary>What all block-like things share: their place in the level, the way they appear and their layer.</summary>
public abstract class BlockBaseView
    : StageView,
        IFadingInListener,
        IEndlessLayerListener,
        IEndlessLayerRemovedListener
{
    protected const float LayerChange = 0.9f;
    const float GrowTime = 0.6f;

    Timeline? appearing;
    ScheduledCall? waiting;

    /// <summary>Where the entity belongs, before layers of the endless mode come into play.</summary>
    protected Vector3 PositionRaw =>
        LinkedEntity.hasOrientation
            ? LinkedEntity.orientation.Position
            : LinkedEntity.position3.Value;

    protected Vector3 PositionInternal => OnItsLayer(PositionRaw);

    protected Quaternion RotationInternal =>
        LinkedEntity.hasOrientation ? LinkedEntity.orientation.Rotation : Quaternion.Identity;

    protected Vector3 ScaleInternal =>
        LinkedEntity.hasEndlessLayer
            ? new(PileLayers.Scale(Contexts.game, LinkedEntity.endlessLayer.Value))
            : Vector3.One;

    protected Vector3 OnItsLayer(Vector3 place) =>
        LinkedEntity.hasEndlessLayer
            ? PileLayers.ToWorld(Contexts.game, place, LinkedEntity.endlessLayer.Value)
            : place;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IFadingInListener>(this, entity);
        Scope.Listen<IEndlessLayerListener>(this, entity);
        Scope.Listen<IEndlessLayerRemovedListener>(this, entity);
    }

    public void OnFadingIn(GameEntity entity)
    {
        waiting?.Cancel();
        if (!ModalService.Instance.HasAnyModalUi)
            Appear(entity);
        else
            waiting = Scope.EveryStep(() => AppearUnlessHidden(entity));
    }

    /// <summary>Nobody should miss it behind a popup.</summary>
    void AppearUnlessHidden(GameEntity entity)
    {
        if (ModalService.Instance.HasAnyModalUi)
            return;
        waiting?.Cancel();
        if (entity is { isEnabled: true, isDestroyed: false })
            Appear(entity);
    }

    /// <summary>Flies in from outside; blocks near the middle come first.</summary>
    void Appear(GameEntity entity)
    {
        entity.isFadingIn = true;
        appearing?.Stop();
        var config = Configs.TormelEffects;
        var (place, turn) = (PositionInternal, RotationInternal);
        var bounds = Contexts.game.levelBounds.Value;
        var inwards = bounds.Center - place;
        inwards = inwards.Length() < 0.001f ? Vector3.UnitY : Vector3.Normalize(inwards);
        var rank = Vector3.Distance(place, bounds.Center) / bounds.Extents.Length();
        var delay = (rank + RandomService.View.Float(0, rank)) * config.FadeInOffset;
        var seconds = config.FadeInDuration;

        Node.LocalScale = Vector3.Zero;
        Node.LocalPosition = place - inwards * config.FadeInDistance;
        Node.LocalRotation = Rotations.FromEuler(RandomService.View.Vector3(new(-360), new(360)));
        appearing = Timeline
            .In(Scope)
            .At(delay, Tweens.Scale(Node, ScaleInternal, seconds / 2))
            .At(delay, Tweens.LocalMove(Node, place, seconds).By(Ease.OutCubic))
            .At(delay, Tweens.LocalRotate(Node, turn, seconds * 0.95f).By(Ease.OutSine))
            .OnComplete(() =>
            {
                if (entity is { isEnabled: true, isDestroyed: false })
                    entity.isFadingIn = false;
            });
        OnFadeInAnimation(seconds, delay);
    }

    /// <summary>The block begins to appear, after a delay.</summary>
    protected virtual void OnFadeInAnimation(float duration, float delay) { }

    /// <summary>Whatever comes into the endless mode's pile during play grows where it stands.</summary>
    protected void GrowInPlace(float seconds = GrowTime, EaseFunction? ease = null, float delay = 0)
    {
        appearing?.Stop();
        appearing = Timeline
            .In(Scope)
            .At(delay, Tweens.Scale(Node, ScaleInternal, seconds).By(ease ?? Ease.OutBack));
    }

    /// <summary>The level has begun, and this comes on top of it.</summary>
    protected bool ComesLater => LinkedEntity.hasEndlessLayer && !Contexts.game.isCameraReset;

    public virtual void OnEndlessLayer(GameEntity entity, int value)
    {
        appearing?.Stop(complete: true);
        appearing = Timeline
            .In(Scope)
            .Then(Tweens.LocalMove(Node, PositionInternal, LayerChange).By(Ease.InOutSine))
            .With(Tweens.Scale(Node, ScaleInternal, LayerChange).By(Ease.InOutSine));
    }

    public void OnEndlessLayerRemoved(GameEntity entity)
    {
        Node.LocalScale = Vector3.One;
        appearing = Timeline
            .In(Scope)
            .Then(Tweens.LocalMove(Node, PositionInternal, LayerChange).By(Ease.InOutSine))
            .Then(Tweens.Scale(Node, 1, LayerChange));
    }
}
