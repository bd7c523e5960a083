using Tormel.Engine.Input;

namespace Tormel.Game.Levels.Camera;

/// <summary>The wheel, two fingers or the up and down keys zoom, towards the point under the pointer.</summary>
sealed class ZoomCameraSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    float lastPinch;

    public void Initialize() => contexts.game.ReplaceCameraZoomState(false);

    public void Execute()
    {
        if (!contexts.game.hasCamera)
            return;
        if (!contexts.game.isCameraZoomAllowed)
        {
            lastPinch = 0;
            CameraService.ReturnWhenZoomedOut(contexts);
            return;
        }
        var pixels = Pinch() + Wheel() + Keys();
        if (Math.Abs(pixels) > Configs.TormelEffects.CameraZoomMinInputThreshold)
            CameraService.ExecuteZoom(contexts, pixels);
        else
            CameraService.ReturnWhenZoomedOut(contexts);
    }

    float Pinch()
    {
        var touches = Host.Current.Pointer.Touches;
        if (touches.Count < 2)
        {
            lastPinch = 0;
            return 0;
        }
        var distance = Vector2.Distance(touches[0].Position, touches[1].Position);
        var change = lastPinch > 0 ? distance - lastPinch : 0;
        if (lastPinch == 0)
            CameraService.AimAt(contexts, (touches[0].Position + touches[1].Position) / 2);
        lastPinch = distance;
        return change;
    }

    float Wheel()
    {
        var pointer = Host.Current.Pointer;
        if (pointer.Wheel == 0 || Host.Current.Interface.IsPointerOver)
            return 0;
        CameraService.AimAt(contexts, pointer.Position);
        return pointer.Wheel * Configs.TormelEffects.EditorScrollZoomSensitivity;
    }

    static float Keys()
    {
        var keyboard = Host.Current.Keyboard;
        var direction =
            keyboard.Held(Key.Up) ? 1
            : keyboard.Held(Key.Down) ? -1
            : 0;
        return direction
            * Configs.TormelEffects.EditorKeyZoomSensitivity
            * Host.Current.Clock.Delta;
    }
}
