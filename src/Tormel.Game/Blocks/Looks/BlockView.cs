using Tormel.Game.Blocks.Moving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Building;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// Shows a block and plays what happens to it. It decides nothing, but the game waits for its animations: it takes
/// <c>Move</c> and <c>Bump</c> off the block when they are over.
/// </summary>
[ViewAsset(BlockFactory.DefaultAsset)]
public sealed class BlockView : BlockBaseView, IMoveListener, IInvalidMoveListener, IBumpListener
{
    const float SecondsPerCell = 0.17f;
    const float PauseAtBlocker = 0.1f;
    const float BumpSeconds = 0.2f;
    const float BumpCells = 0.15f;

    readonly List<BoxCollider> colliders = [];
    Timeline? playing;
    BlockModel model = null!;

    protected override void Make() => model = new BlockModel(Node);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IMoveListener>(this, entity);
        Scope.Listen<IInvalidMoveListener>(this, entity);
        Scope.Listen<IBumpListener>(this, entity);
        foreach (var cell in entity.blockVolume.Values)
            colliders.Add(Node.Add(new BoxCollider { Center = cell }));
        model.Build(entity);
    }

    public override void Unlink()
    {
        foreach (var collider in colliders)
            Node.Remove(collider);
        colliders.Clear();
        base.Unlink();
    }

    public void OnMove(GameEntity entity, Vector3 throughPoint)
    {
        playing?.Stop(complete: true);
        if (entity.isMovedOut)
            FlyOut(throughPoint);
        else
            Slide(throughPoint);
    }

    /// <summary>Up to the block in the way, which gets a push, and back.</summary>
    void Slide(Vector3 throughPoint)
    {
        var entity = LinkedEntity;
        var way = throughPoint - Node.LocalPosition;
        var seconds = way.Length() * SecondsPerCell;
        Timeline? slide = null;
        slide = Timeline
            .In(Scope)
            .Then(Tweens.LocalMove(Node, throughPoint, seconds).By(Ease.InQuad))
            .Then(() =>
            {
                Push(way);
                // A second tap may have begun another move already.
                if (playing == slide && entity is { isEnabled: true, hasMove: true })
                    entity.RemoveMove();
            });
        playing = slide;
        if (entity.isReturningToOrigin)
            slide
                .Wait(PauseAtBlocker)
                .Then(Tweens.LocalMove(Node, PlaceInPile, seconds).By(Ease.OutSine));
    }

    /// <summary>Squashes a little, then leaves for good, turning with the camera.</summary>
    void FlyOut(Vector3 throughPoint)
    {
        var entity = LinkedEntity;
        foreach (var collider in colliders)
            collider.Enabled = false;
        var direction = Vector3.Normalize(throughPoint - Node.LocalPosition);
        playing = BlockFlight
            .Start(Node, model, direction)
            .OnComplete(() =>
            {
                if (entity is { isEnabled: true, hasMove: true })
                    entity.RemoveMove();
                Node.Active = false;
            });
    }

    public void OnInvalidMove(GameEntity entity, Vector3 value)
    {
        if (playing is { IsRunning: true })
            return;
        playing = Timeline
            .In(Scope)
            .Then(Tweens.ShakePosition(Node, 0.25f, new(0.05f), 40, 20, fade: false))
            .OnComplete(() => BackInPlace(entity));
    }

    public void OnBump(GameEntity entity, Vector3 direction)
    {
        if (direction.Length() <= 0.01f || playing is { IsRunning: true })
        {
            entity.RemoveBump();
            return;
        }
        model.Flash();
        Push(direction);
        playing = Timeline
            .In(Scope)
            .Then(Tweens.PunchPosition(Node, Vector3.Normalize(direction) * BumpCells, BumpSeconds))
            .OnComplete(() =>
            {
                BackInPlace(entity);
                if (entity is { isEnabled: true, hasBump: true })
                    entity.RemoveBump();
            });
    }

    void BackInPlace(GameEntity entity)
    {
        if (!entity.isEnabled)
            return;
        entity.isInvalidMoveAnimationComplete = true;
        Node.LocalPosition = PlaceInPile;
        Node.LocalRotation = TurnInPile;
    }

    /// <summary>Hands a push on to the block ahead, which plays it in the next frame.</summary>
    void Push(Vector3 way)
    {
        if (way.Length() < 0.01f)
            return;
        var direction = TormelUtil.RoundToInt(Vector3.Normalize(way));
        BlockPush.Pass(Contexts, LinkedEntity, direction);
    }
}
