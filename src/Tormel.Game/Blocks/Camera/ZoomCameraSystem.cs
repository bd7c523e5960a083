namespace Tormel.Game.Blocks.Camera;

/// <summary>The wheel and two fingers zoom towards the point under them, the plus and minus keys to the middle.</summary>
sealed class ZoomCameraSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    /// <summary>Share of a turned wheel that is zoomed in each step, so that a notch is no jump.</summary>
    const float WheelShare = 0.22f;

    float fingersApart;
    float wheelLeft;

    public void Initialize() => contexts.game.ReplaceCameraZoomState(false);

    public void Execute()
    {
        if (!contexts.game.hasCamera)
            return;
        if (!contexts.game.isCameraZoomAllowed)
        {
            fingersApart = wheelLeft = 0;
            CameraService.ReturnWhenZoomedOut(contexts);
            return;
        }
        var pixels = Pinch() + Wheel() + Keys();
        if (pixels != 0)
            CameraService.ExecuteZoom(contexts, pixels);
        else
            CameraService.ReturnWhenZoomedOut(contexts);
    }

    float Pinch()
    {
        var touches = Host.Current.Pointer.Touches;
        if (touches.Count < 2)
        {
            fingersApart = 0;
            return 0;
        }
        var (a, b) = (touches[0], touches[1]);
        var distance = Vector2.Distance(a.Position, b.Position);
        var isResting = a.Delta == Vector2.Zero && b.Delta == Vector2.Zero;
        var change = distance - fingersApart;
        if (fingersApart == 0 || isResting)
        {
            CameraService.AimAt(contexts, (a.Position + b.Position) / 2);
            change = 0;
        }
        fingersApart = distance;
        var least = Configs.TormelEffects.CameraZoomMinInputThreshold;
        return Math.Abs(change) > least ? change : 0;
    }

    float Wheel()
    {
        var pointer = Host.Current.Pointer;
        if (pointer.Wheel != 0 && !Host.Current.Interface.IsPointerOver)
            wheelLeft += pointer.Wheel * Configs.TormelEffects.EditorScrollZoomSensitivity;
        if (wheelLeft == 0)
            return 0;
        CameraService.AimAt(contexts, pointer.Position);
        var part = Math.Abs(wheelLeft) < 1 ? wheelLeft : wheelLeft * WheelShare;
        wheelLeft -= part;
        return part;
    }

    /// <summary>The keys zoom to the middle: the pointer may be anywhere.</summary>
    float Keys()
    {
        if (LevelKeys.Zoom == 0)
            return 0;
        CameraService.AimAt(contexts, PlayArea.Center);
        return LevelKeys.Zoom
            * Configs.TormelEffects.EditorKeyZoomSensitivity
            * Host.Current.Clock.Delta;
    }
}
