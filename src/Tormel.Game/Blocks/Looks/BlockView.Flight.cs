using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>The way out of the pile for good.</summary>
public partial class BlockView
{
    const float FlightSeconds = 2;
    const float FlightCells = 30;

    // After this the block has crossed the picture and is not seen any more.
    const float SeenSeconds = 0.5f;
    const float FadeSeconds = 0.12f;
    const float SpinDegrees = 20;

    // By then it is half a cell away.
    const float OutSeconds = 0.07f;

    /// <summary>Share of the way to the player's eye that the block covers while it is seen.</summary>
    const float SeenShare = 0.46f;

    /// <summary>Leaves although the rules keep it: the level is over.</summary>
    public void FlyOff()
    {
        if (LinkedEntity is not { isEnabled: true, isMovedOut: false } block)
            return;
        var way = block.hasMoveDirection
            ? (Vector3)BlockService.GetWorldMoveDirection(block)
            : Vector3.UnitY;
        FlyOut(block, PositionRaw + way);
    }

    void FlyOut(GameEntity entity, Vector3 throughPoint)
    {
        Interrupt();
        SwitchOffColliders();
        ShowEffects();
        ClearUp(0);
        Gestures.Launch();
        BlockRipple.Start(entity);
        var way = Direction(OnItsLayer(throughPoint) - PositionInternal);
        // It goes on straight for the eye when the player turns the pile meanwhile.
        if (TormelUtil.GetCameraTransform(Contexts) is { } rig)
        {
            Node.SetParent(rig);
            way = Vector3.Transform(way, Quaternion.Inverse(rig.Rotation));
        }
        playing = Contexts.game.isLevelCompleteRequested
            ? VictoryLap.Play(Scope, this, Middle, way).Wait(FlightSeconds - VictoryLap.Seconds)
            : Depart(way);
        playing
            .At(OutSeconds, () => Visuals.IsInPile = Visuals.WaitsInPile = false)
            .OnComplete(() => Leave(entity));
    }

    Timeline Depart(Vector3 way)
    {
        var target = Node.LocalPosition + way * FlightCells;
        return Timeline
            .In(Scope)
            .Then(Tweens.LocalMove(Node, target, FlightSeconds).By(Course()))
            .With(Tweens.RotateByLocal(Node, new(0, 0, SpinDegrees), SeenSeconds).By(Ease.InCubic))
            .At(
                SeenSeconds - FadeSeconds,
                Tweens.Float(1, 0, FadeSeconds, alpha => Visuals.Alpha = alpha).By(Ease.Linear)
            );
    }

    /// <summary>
    /// Faster and faster while it is seen. A near camera sees little of the way, so the block takes more time for it
    /// and never reaches the player's eye.
    /// </summary>
    EaseFunction Course()
    {
        var eye = Host.Current.Scene.MainCamera?.Node.Position ?? new Vector3(0, 0, -26);
        var seen = Vector3.Distance(eye, Middle) * SeenShare;
        var (share, moment) = (seen / FlightCells, SeenSeconds / FlightSeconds);
        return t =>
        {
            if (t > moment)
                return float.Lerp(share, 1, (t - moment) / (1 - moment));
            var part = t / moment;
            return share * part * (0.25f + 0.75f * part);
        };
    }

    /// <summary>What the camera looks at.</summary>
    Vector3 Middle =>
        Contexts.game.cameraEntity is { hasView: true, view.Value: CameraView camera }
            ? camera.Middle
            : Contexts.game.levelBounds.Value.Center;

    void Leave(GameEntity entity)
    {
        if (entity is { isEnabled: true, hasMove: true })
            entity.RemoveMove();
        Node.SetParent(null);
        Visuals.SetEffectsActive(false);
    }
}
