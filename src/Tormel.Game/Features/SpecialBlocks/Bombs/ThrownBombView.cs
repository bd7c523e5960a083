/*
 * Shows the bomb entity and takes it from waiting to explosion. Without ThrowData, OnLateUpdate
 * keeps the node at its waiting place before the camera, or at the Position3 that HoldBombSystem
 * sets. ThrowData starts the flight timeline and books an explosion for its end. In flight, Touch
 * looks for blocks, and a hit stops the timeline and books another explosion shortly after.
 * Whichever booking comes due first destroys the entity, and the other then does nothing.
 */
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Features.SpecialBlocks.PowerUps.Blasts;

namespace Tormel.Game.Features.SpecialBlocks.Bombs;

/// <summary>Hangs before the pile, follows the hand, flies, and explodes where it touches a block.</summary>
[ViewAsset("BlockBombView")]
sealed class ThrownBombView : StageView, IThrowDataListener
{
    const float HalfSize = 0.45f;
    const float TouchSeconds = 0.2f;
    const float SpinDegrees = 360;

    /// <summary>While it waits it leaves the blocks behind it to be seen.</summary>
    const float SizeAtRest = 0.72f;

    static readonly Color iron = Color.Hex(0x4B4290);

    /// <summary>Iron would be lost in a night sky.</summary>
    static readonly Color paleIron = Color.Hex(0x9A8FEA);

    readonly List<Hit> met = [];
    Timeline? flight;

    /// <summary>
    /// Tied to the entity's data and not to the timeline, so it stays true after a touch has
    /// stopped the flight.
    /// </summary>
    public bool IsFlying => LinkedEntity.hasThrowData;

    protected override void Make()
    {
        Node.Add(
            new ModelRenderer
            {
                Model = "bomb",
                Color = Configs.Theme.IsDark() ? paleIron : iron,
                IsInPile = false,
            }
        );
        Node.Add(new BoxCollider());
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Follow();
        Node.LocalScale = new(SizeAtRest);
        Timeline.In(Scope).Then(Tweens.PunchScale(Node, new(0.3f), 0.5f));
        Scope.Listen<IThrowDataListener>(this, entity);
    }

    public void OnThrowData(GameEntity entity, ThrowData value)
    {
        Sounds.Play(Sound.Throw);
        Node.Get<BoxCollider>()!.Enabled = false;
        var spin = RandomService.View.Vector3(new(-SpinDegrees), new(SpinDegrees));
        flight = Timeline
            .In(Scope)
            .Then(
                Tweens
                    .BezierMove(Node, Node.Position, value.Control, value.End, value.Duration)
                    .By(Ease.OutQuad)
            )
            .With(Tweens.Scale(Node, 1, value.Duration))
            .With(Tweens.RotateByLocal(Node, spin, value.Duration));
        ExplodeIn(value.Duration, value.End);
    }

    protected override void OnLateUpdate()
    {
        if (!IsLinked)
            return;
        // After a touch neither branch runs: the bomb stays where it met the block until it
        // explodes, and no second touch is booked.
        if (!IsFlying)
            Follow();
        else if (flight is { IsRunning: true })
            Touch();
    }

    void Follow()
    {
        if (Host.Current.Scene.MainCamera is not { } camera)
            return;
        var waits = Configs.TormelBomb.RelativeScreenPosition;
        // The hand's position wins over the waiting place. Once PutBack removes it, an unthrown
        // bomb returns to the waiting place on the next update.
        Node.Position = LinkedEntity.hasPosition3
            ? LinkedEntity.position3.Value
            : camera.ViewportPointToRay(new(waits.X, waits.Y)).At(waits.Z);
        Node.Rotation = camera.Node.Rotation;
    }

    void Touch()
    {
        // The box is 0.9 wide and is moved by only 0.01, so this finds what the bomb touches where
        // it is now.
        Host.Current.Scene.Colliders.BoxAll(
            Node.Position,
            new(HalfSize),
            Vector3.UnitY,
            0.01f,
            met
        );
        foreach (var hit in met)
            if (hit.Node.GetInParents<BlockView>() is { } block)
            {
                flight!.Stop();
                // Halfway between the two centres: a bomb at x 2 that meets a block at x 3
                // explodes at x 2.5.
                var place = (Node.Position + block.Node.Position) / 2;
                ExplodeIn(TouchSeconds, place);
                return;
            }
    }

    /// <summary>The first block that it meets sets it off, else the end of its flight.</summary>
    void ExplodeIn(float seconds, Vector3 place)
    {
        // Remembers which life of the entity this is, since the object may be in use for something
        // else when the time is up.
        var (bomb, life) = (LinkedEntity, LinkedEntity.creationIndex);
        LevelService.Later(seconds, () =>
        {
            if (bomb is not { isEnabled: true, isDestroyed: false } || bomb.creationIndex != life)
                return;
            // Marked before the blast, so that the other booking finds the bomb destroyed and sets
            // off no second one.
            bomb.isDestroyed = true;
            Blast.At(place, Configs.TormelBomb.ExplosionRadius);
        });
    }
}
