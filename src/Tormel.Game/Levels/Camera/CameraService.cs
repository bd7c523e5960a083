namespace Tormel.Game.Levels.Camera;

/// <summary>Zooming narrows the view and draws the camera towards a point.</summary>
static class CameraService
{
    static Vector3 focusTarget;

    static CameraService() => Statics.OnReset(static () => focusTarget = Vector3.Zero);

    /// <param name="pixels">How far two fingers moved apart; negative zooms out.</param>
    public static void ExecuteZoom(Contexts contexts, float pixels)
    {
        var config = Configs.TormelEffects;
        var camera = contexts.game.camera.Value;
        var before = camera.FieldOfView;
        var change = config.CameraZoomSmoothness * pixels;
        camera.FieldOfView = Math.Clamp(
            before - change,
            config.CameraZoomMax,
            config.CameraZoomMin
        );
        if (camera.FieldOfView < config.CameraZoomMin)
            contexts.game.ReplaceCameraZoomState(true);
        if (camera.FieldOfView == before)
            return;
        MoveFocus(
            contexts,
            camera.FieldOfView > before ? Vector3.Zero : focusTarget,
            Math.Abs(change) * config.CameraZoomFocusSmoothness
        );
    }

    static void MoveFocus(Contexts contexts, Vector3 target, float step)
    {
        var focus = contexts.game.hasCameraZoomFocusPoint
            ? contexts.game.cameraZoomFocusPoint.Value
            : Vector3.Zero;
        var way = target - focus;
        focus = way.Length() <= step ? target : focus + Vector3.Normalize(way) * step;
        contexts.game.ReplaceCameraZoomFocusPoint(focus);
    }

    /// <summary>The point of the level under a screen point is what the next zoom goes to.</summary>
    public static void AimAt(Contexts contexts, Vector2 screenPoint)
    {
        var camera = contexts.game.camera.Value;
        var center = contexts.game.hasLevelBounds
            ? contexts.game.levelBounds.Value.Center
            : Vector3.Zero;
        var ray = camera.ScreenPointToRay(screenPoint);
        var facing = camera.Node.Forward;
        var slope = Vector3.Dot(facing, ray.Direction);
        var distance =
            Math.Abs(slope) < 1e-6f ? 0 : Vector3.Dot(facing, center - ray.Origin) / slope;
        focusTarget = camera.Node.Parent!.ToLocal(ray.At(distance)) with { Z = 0 };
    }

    /// <summary>A view that was told to zoom out glides back to the whole level.</summary>
    public static void ReturnWhenZoomedOut(Contexts contexts)
    {
        var widest = Configs.TormelEffects.CameraZoomMin;
        var camera = contexts.game.camera.Value;
        if (contexts.game.cameraZoomState.ZoomedIn || camera.FieldOfView == widest)
            return;
        var share = Math.Min(1, 8 * Host.Current.Clock.Delta);
        camera.FieldOfView += (widest - camera.FieldOfView) * share;
        if (widest - camera.FieldOfView < 0.01f)
            camera.FieldOfView = widest;
        MoveFocus(contexts, Vector3.Zero, share * 4);
    }
}
