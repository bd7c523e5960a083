/*
 * Lines up the systems that place, turn, zoom and pan the level camera. InitializeCameraSystem
 * stands first because it makes the camera entity; PanCameraSystem stands last, so it places the
 * camera with the focus point that zooming has already moved.
 */
namespace Tormel.Game.Blocks.Camera;

/// <summary>The camera that looks at the level: framing, turning, zooming and panning.</summary>
sealed class CameraFeature : Feature
{
    public CameraFeature(Contexts contexts)
    {
        Add(new InitializeCameraSystem(contexts));
        Add(new UpdatePerspectiveCameraToBoundsSystem(contexts));
        Add(new FitCameraToWindowSystem(contexts));
        Add(new UpdateCameraZoomAllowedSystem(contexts));
        Add(new RotateCameraSystem(contexts));
        Add(new RotateCameraWhileTouchingBlockSystem(contexts));
        Add(new ZoomOutSystem(contexts));
        Add(new ZoomCameraSystem(contexts));
        Add(new ResetCameraSystem(contexts));
        Add(new CameraZoomTutorialSystem(contexts));
        Add(new PanCameraSystem(contexts));
    }
}
