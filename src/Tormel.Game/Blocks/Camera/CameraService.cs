namespace Tormel.Game.Blocks.Camera;

/// <summary>Zooming narrows the view and moves the camera aside, so that the point aimed at stays where it is.</summary>
public static class CameraService
{
    // The point aimed at, seen from the rig.
    static Vector3 aim;

    static CameraService() => Statics.OnReset(Reset);

    /// <summary>How far the player has moved the view aside, in cells.</summary>
    internal static Vector2 Pan { get; set; }

    /// <summary>Where the view is on its way to.</summary>
    internal static Vector2 PanTarget { get; set; }

    /// <summary>The keys turn the pile about an upright axis, the mouse about that of the view.</summary>
    internal static bool IsTurnedByKeys { get; set; }

    /// <summary>Up in the world, or down for a pile that was turned over.</summary>
    internal static Vector3 UprightAxis(Node rig) => rig.Up.Y < 0 ? -Vector3.UnitY : Vector3.UnitY;

    /// <summary>Forgets what the player did with the last level.</summary>
    internal static void Reset()
    {
        IsTurnedByKeys = false;
        aim = Vector3.Zero;
        Pan = PanTarget = Vector2.Zero;
    }

    /// <summary>How far the view is zoomed in, from 0 to 1.</summary>
    public static float ZoomShare(Contexts contexts)
    {
        var config = Configs.TormelEffects;
        return (contexts.game.camera.Value.FieldOfView - config.CameraZoomMin)
            / (config.CameraZoomMax - config.CameraZoomMin);
    }

    /// <param name="pixels">How far two fingers moved apart; negative zooms out.</param>
    public static void ExecuteZoom(Contexts contexts, float pixels)
    {
        var config = Configs.TormelEffects;
        var camera = contexts.game.camera.Value;
        var before = camera.FieldOfView;
        var change = config.CameraZoomSmoothness * pixels;
        var after = Math.Clamp(before - change, config.CameraZoomMax, config.CameraZoomMin);
        if (after < config.CameraZoomMin)
            contexts.game.ReplaceCameraZoomState(true);
        SetView(contexts, after, Math.Abs(change) * config.CameraZoomFocusSmoothness);
    }

    /// <summary>The point of the level under a screen point is what the next zoom goes to.</summary>
    public static void AimAt(Contexts contexts, Vector2 screenPoint)
    {
        var rig = contexts.game.camera.Value.Node.Parent!;
        aim = rig.ToLocal(ScreenToWorldPoint(contexts, screenPoint)) with { Z = 0 };
    }

    /// <summary>Where the player points to, on the plane through the middle of the level that faces the camera.</summary>
    public static Vector3 ScreenToWorldPoint(Contexts contexts, Vector2 screenPoint)
    {
        var camera = contexts.game.camera.Value;
        var center = contexts.game.hasLevelBounds
            ? contexts.game.levelBounds.Value.Center
            : Vector3.Zero;
        var ray = camera.ScreenPointToRay(screenPoint);
        var facing = -camera.Node.Forward;
        var slope = Vector3.Dot(facing, ray.Direction);
        var distance = slope == 0 ? 0 : Vector3.Dot(facing, center - ray.Origin) / slope;
        return ray.At(distance);
    }

    /// <summary>How far apart two points of the level are that lie a pixel apart on the screen.</summary>
    internal static float CellsAPixel(GameContext game)
    {
        var camera = game.camera.Value;
        var distance = Vector3.Distance(camera.Node.Position, game.levelBounds.Value.Center);
        return distance
            * MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2)
            / (Screen.ColumnHeight / 2);
    }

    /// <summary>A view that was told to zoom out glides back to the whole level.</summary>
    public static void ReturnWhenZoomedOut(Contexts contexts)
    {
        var widest = Configs.TormelEffects.CameraZoomMin;
        var view = contexts.game.camera.Value.FieldOfView;
        if (contexts.game.cameraZoomState.ZoomedIn || view == widest)
            return;
        // Nearly there after this time, however far it was.
        var seconds = Configs.TormelEffects.CameraZoomFocusResetAnimationLength;
        var share = Math.Min(1, 2.4f * Host.Current.Clock.Delta / seconds);
        var next = view + (widest - view) * share;
        SetView(contexts, widest - next < 0.01f ? widest : next, float.PositiveInfinity);
    }

    static void SetView(Contexts contexts, float view, float reach)
    {
        var game = contexts.game;
        var camera = game.camera.Value;
        var before = camera.FieldOfView;
        if (view == before)
            return;
        camera.FieldOfView = view;
        var focus = game.hasCameraZoomFocusPoint ? game.cameraZoomFocusPoint.Value : Vector3.Zero;
        var widest = Configs.TormelEffects.CameraZoomMin;
        // Zooming out leads back to the middle, which is reached together with the widest view.
        var target =
            view > before
                ? focus * ((widest - view) / (widest - before))
                : focus + (aim - camera.Node.LocalPosition) * (1 - Slope(view) / Slope(before));
        var way = target - focus;
        focus = way.Length() <= reach ? target : focus + Vector3.Normalize(way) * reach;
        game.ReplaceCameraZoomFocusPoint(focus);
    }

    static float Slope(float view) => MathF.Tan(float.DegreesToRadians(view) / 2);
}
