namespace Tormel.Game.Blocks.Camera;

/// <summary>
/// The right button, the keys, or two fingers that go the same way move a zoomed view aside. The further it is zoomed
/// in, the further it may go.
/// </summary>
sealed class PanCameraSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        var game = contexts.game;
        if (!game.hasCamera || !game.hasLevelBounds)
            return;
        var config = Configs.TormelEffects;
        var zoom = CameraService.ZoomShare(contexts);
        var target = CameraService.PanTarget;
        if (Configs.Tormel.CameraPanEnabled && game.isCameraZoomAllowed)
            target -=
                Movement()
                * CameraService.CellsAPixel(game)
                * config.CameraPanSpeed
                * Curve.At(config.CameraPanToZoomDynamic, zoom);
        var limit = Vector2.Min(config.CameraPanBoundsExtents * zoom, HalfOfWindow(game));
        target = Vector2.Clamp(target, -limit, limit);
        var share = Math.Min(1, config.CameraPanSmoothing * Host.Current.Clock.Delta);
        CameraService.PanTarget = target;
        CameraService.Pan += (target - CameraService.Pan) * share;
        var focus = game.hasCameraZoomFocusPoint ? game.cameraZoomFocusPoint.Value : Vector3.Zero;
        game.camera.Value.Node.LocalPosition = new Vector3(CameraService.Pan, 0) + focus;
    }

    /// <summary>The middle of the pile stays in the window, however small the pile is.</summary>
    static Vector2 HalfOfWindow(GameContext game) =>
        Host.Current.Screen.Area.Size / 2 * CameraService.CellsAPixel(game) * 0.8f;

    static Vector2 Movement()
    {
        var pointer = Host.Current.Pointer;
        if (pointer.Touches.Count != 2)
            return pointer.Pan + LevelKeys.Pan;
        var (a, b) = (pointer.Touches[0].Delta, pointer.Touches[1].Delta);
        return Angle(a, b) < Configs.TormelEffects.CameraPanAngleThreshold
            ? (a + b) / 2
            : Vector2.Zero;
    }

    /// <summary>Degrees between two movements; a finger at rest goes along with the other.</summary>
    static float Angle(Vector2 a, Vector2 b)
    {
        var lengths = a.Length() * b.Length();
        return lengths == 0
            ? 0
            : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(a, b) / lengths, -1, 1)));
    }
}
