namespace Tormel.Game.Levels.Camera;

/// <summary>
/// The right button, or two fingers that go the same way, move a zoomed view aside. The further it is zoomed in, the
/// further it may go.
/// </summary>
sealed class PanCameraSystem(Contexts contexts) : IExecuteSystem
{
    Vector2 target;
    Vector2 offset;

    public void Execute()
    {
        var game = contexts.game;
        if (!game.hasCamera)
            return;
        if (game.isCameraReset)
            target = offset = Vector2.Zero;
        var config = Configs.TormelEffects;
        var camera = game.camera.Value;
        var zoom =
            (camera.FieldOfView - config.CameraZoomMin)
            / (config.CameraZoomMax - config.CameraZoomMin);
        if (Configs.Tormel.CameraPanEnabled && game.isCameraZoomAllowed)
            target -= Movement() / Screen.ColumnWidth * config.CameraPanSpeed * zoom;
        var limit = config.CameraPanBoundsExtents * zoom;
        target = Vector2.Clamp(target, -limit, limit);
        var share = Math.Clamp(config.CameraPanSmoothing * Host.Current.Clock.Delta, 0, 1);
        offset += (target - offset) * share;
        var focus = game.hasCameraZoomFocusPoint ? game.cameraZoomFocusPoint.Value : Vector3.Zero;
        camera.Node.LocalPosition = new Vector3(offset, 0) + focus;
    }

    static Vector2 Movement()
    {
        var pointer = Host.Current.Pointer;
        if (pointer.Touches.Count != 2)
            return pointer.Pan;
        var (a, b) = (pointer.Touches[0].Delta, pointer.Touches[1].Delta);
        var together = Vector2.Dot(a, b) > 0;
        return together ? (a + b) / 2 : Vector2.Zero;
    }
}
