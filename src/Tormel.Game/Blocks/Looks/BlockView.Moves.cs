using Tormel.Game.Blocks.Moving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>What happens to the block in the pile: slides, pushes, bumps and shakes.</summary>
public partial class BlockView
    : IMoveListener,
        IInvalidMoveListener,
        IBumpListener,
        IExplosionForceListener,
        IGoldenBlockToDestroyRemovedListener
{
    const float SecondsPerCell = 0.17f;
    const float PauseAtBlocker = 0.1f;
    const float BumpSeconds = 0.2f;
    const float BumpCells = 0.15f;

    Timeline? playing;
    Timeline? slide;
    Vector3? slidingTo;

    /// <summary>Ends the block's own animation; with <paramref name="complete"/> it jumps to its end.</summary>
    void Finish(bool complete)
    {
        slidingTo = null;
        playing?.Stop(complete);
        playing = slide = null;
    }

    /// <summary>Makes way for a new move. A block on its way goes on from where it is.</summary>
    void Interrupt() => Finish(complete: playing != slide);

    public virtual void OnMove(GameEntity entity, Vector3 throughPoint)
    {
        if (entity.hasExplosionForce)
            return;
        if (entity.isMovedOut)
            FlyOut(entity, throughPoint);
        else if (slidingTo != throughPoint)
            Slide(entity, throughPoint);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
    }

    /// <summary>Up to the block in the way, which gets a push, and back.</summary>
    void Slide(GameEntity entity, Vector3 throughPoint)
    {
        Interrupt();
        var target = OnItsLayer(throughPoint);
        var way = target - Node.LocalPosition;
        var seconds = way.Length() * SecondsPerCell;
        ShowEffects();
        Sounds.Play(Sound.BlockSlides, entity.isMovedByOthers ? TormelSound.FromAfar : 1);
        slidingTo = throughPoint;
        playing = slide = Timeline
            .In(Scope)
            .Then(Tweens.LocalMove(Node, target, seconds).By(SlideOff))
            .With(Tweens.LocalRotate(Node, RotationInternal, seconds))
            .Then(() => Arrive(entity, way));
        if (entity.isReturningToOrigin)
            slide
                .Wait(PauseAtBlocker)
                .Then(Tweens.LocalMove(Node, PositionInternal, seconds).By(Ease.OutSine))
                .With(Tweens.LocalRotate(Node, RotationInternal, seconds).By(Ease.OutSine));
    }

    /// <summary>Gets going at once and is fastest when it hits.</summary>
    static float SlideOff(float t) => 0.4f * t + 0.6f * t * t;

    void Arrive(GameEntity entity, Vector3 way)
    {
        slidingTo = null;
        Visuals.SetEffectsActive(false);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
        Gestures.Knock(Vector3.Transform(Direction(way), Quaternion.Inverse(Node.LocalRotation)));
        BumpOthers(
            TormelUtil.RoundToInt(Direction(way)),
            TormelUtil.RoundToInt(Node.LocalPosition - PositionInternal)
        );
        if (entity is { isEnabled: true, hasMove: true })
            entity.RemoveMove();
    }

    /// <summary>Shakes its head: it can't move at all.</summary>
    public virtual void OnInvalidMove(GameEntity entity, Vector3 value)
    {
        if (playing is { IsRunning: true })
            return;
        playing = Timeline
            .In(Scope)
            .Then(Tweens.ShakePosition(Node, 0.25f, new(0.05f), 40, 20, fade: false))
            .OnComplete(() => Settle(entity));
    }

    public virtual void OnBump(GameEntity entity, Vector3 direction)
    {
        if (direction.Length() <= 0.01f || playing is { IsRunning: true })
        {
            if (entity.hasBump)
                entity.RemoveBump();
            return;
        }
        var blow = Vector3.Normalize(direction);
        BumpOthers(TormelUtil.RoundToInt(blow));
        Gestures.Gleam();
        playing = Timeline
            .In(Scope)
            .Then(Tweens.PunchPosition(Node, blow * BumpCells * ScaleInternal, BumpSeconds))
            .OnComplete(() => Settle(entity));
    }

    void Settle(GameEntity entity)
    {
        if (!entity.isEnabled)
            return;
        Node.LocalPosition = PositionInternal;
        Node.LocalRotation = RotationInternal;
        entity.isInvalidMoveAnimationComplete = true;
        if (entity.hasBump)
            entity.RemoveBump();
    }

    /// <summary>Hands a push on to the blocks ahead, which play it in the next frame.</summary>
    void BumpOthers(Vector3Int direction, Vector3Int away = default)
    {
        if (LinkedEntity.isColorReactionBlock || direction == Vector3Int.Zero)
            return;
        if (LinkedEntity.hasEndlessLayer)
            BlockPush.PassAcrossLayers(LinkedEntity, PositionInternal, ScaleInternal.X, direction);
        else
            BlockPush.Pass(Contexts, LinkedEntity, direction, away);
    }

    /// <summary>Is thrown out of the pile by a bomb.</summary>
    public virtual void OnExplosionForce(GameEntity entity, Vector3 value)
    {
        Finish(complete: false);
        SwitchOffColliders();
        Visuals.IsInPile = false;
        var spin = RandomService.View.Vector3(new(-360), new(360));
        playing = Timeline
            .In(Scope)
            .Then(Tweens.LocalMove(Node, Node.LocalPosition + value * 2, 2).By(Ease.OutCubic))
            .With(Tweens.RotateByLocal(Node, spin, 2))
            .At(1.8f, Tweens.Scale(Node, 0, 0.7f).By(Ease.InOutBackBy(2.5f)));
    }

    /// <summary>A collected golden block trembles with joy and is gone.</summary>
    public virtual void OnGoldenBlockToDestroyRemoved(GameEntity entity) =>
        Timeline
            .In(Scope)
            .Then(Tweens.ShakeRotation(Node, 0.55f, new(15)))
            .Then(Tweens.Scale(Node, 0, 0.25f))
            .OnComplete(() => entity.isDestroyed = true);

    /// <summary>Turns on the spot to where the block points now, and takes the colours of its new way.</summary>
    public void Turn(float seconds, EaseFunction ease)
    {
        Finish(complete: true);
        playing = Timeline
            .In(Scope)
            .Then(Tweens.LocalRotate(Node, RotationInternal, seconds).By(ease))
            .OnComplete(UpdateBlocks);
    }

    protected void SwitchOffColliders()
    {
        foreach (var collider in colliders)
            collider.Enabled = false;
    }

    void ShowEffects()
    {
        var moving = Contexts.game.GetGroup(GameMatcher.Move).Count;
        Visuals.SetEffectsActive(moving < Configs.TormelEffects.MaxActiveEffects);
    }

    static Vector3 Direction(Vector3 way) =>
        way.Length() <= 1e-5f ? Vector3.Zero : Vector3.Normalize(way);
}
