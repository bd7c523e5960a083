using System.Numerics;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Scene;

/// <summary>
/// Looks along its node's forward axis. Points in front of it are asked for and answered in screen points.
/// </summary>
public sealed class SceneCamera : Behaviour
{
    /// <summary>Vertical opening in degrees over the 1920 pixels of the column.</summary>
    public float FieldOfView { get; set; } = 27;
    public bool IsOrthographic { get; set; }

    /// <summary>Half the height that an orthographic camera sees.</summary>
    public float OrthographicSize { get; set; } = 5;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;
    public Color BackgroundColor { get; set; } = Color.White;

    /// <summary>Moves the picture on the screen without moving the camera, in screen points.</summary>
    public Vector2 Shift { get; set; }

    public Ray ScreenPointToRay(Vector2 point) => throw new NotImplementedException();

    /// <summary>Screen point in x and y, distance along the view in z (negative behind the camera).</summary>
    public Vector3 WorldToScreen(Vector3 point) => throw new NotImplementedException();

    /// <summary>From 0 to 1 over the column, distance in z.</summary>
    public Vector3 WorldToViewport(Vector3 point) => throw new NotImplementedException();

    public Vector3 ViewportToWorld(Vector3 viewport) => throw new NotImplementedException();
}
