using System.Numerics;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Scene;

/// <summary>
/// Looks along its node's forward axis. Points in front of it are asked for and answered in screen points.
/// </summary>
public sealed class SceneCamera : Behaviour
{
    static readonly Vector2 ColumnCenter = new Vector2(Screen.ColumnWidth, Screen.ColumnHeight) / 2;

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

    public Ray ScreenPointToRay(Vector2 point)
    {
        var place = (point - Shift - ColumnCenter) / ColumnCenter.Y * HalfHeightAt(1);
        return IsOrthographic
            ? new(InWorld(new(place, 0)), Node.Forward)
            : new(
                Node.Position,
                Vector3.Normalize(Vector3.Transform(new(place, 1), Node.Rotation))
            );
    }

    /// <summary>Screen point in x and y, distance along the view in z (negative behind the camera).</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(
            point - Node.Position,
            Quaternion.Conjugate(Quaternion.Normalize(Node.Rotation))
        );
        // A point in the camera's own plane is nowhere on the screen, but it must not break sums.
        var depth = MathF.Abs(seen.Z) < 1e-5f ? 1e-5f : seen.Z;
        var place =
            new Vector2(seen.X, seen.Y) / HalfHeightAt(depth) * ColumnCenter.Y
            + ColumnCenter
            + Shift;
        return new(place, seen.Z);
    }

    public Vector3 ScreenToWorld(Vector2 point, float depth)
    {
        var place = (point - Shift - ColumnCenter) / ColumnCenter.Y * HalfHeightAt(depth);
        return InWorld(new(place, depth));
    }

    /// <summary>From 0 to 1 over the column, distance in z.</summary>
    public Vector3 WorldToViewport(Vector3 point) =>
        WorldToScreen(point) / new Vector3(Screen.ColumnWidth, Screen.ColumnHeight, 1);

    public Vector3 ViewportToWorld(Vector3 viewport) =>
        ScreenToWorld(
            new(viewport.X * Screen.ColumnWidth, viewport.Y * Screen.ColumnHeight),
            viewport.Z
        );

    public Ray ViewportPointToRay(Vector2 viewport) =>
        ScreenPointToRay(viewport * new Vector2(Screen.ColumnWidth, Screen.ColumnHeight));

    /// <summary>Half the height of the column, measured in the scene at a distance.</summary>
    float HalfHeightAt(float depth) =>
        IsOrthographic
            ? OrthographicSize
            : depth * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);

    Vector3 InWorld(Vector3 seen) => Node.Position + Vector3.Transform(seen, Node.Rotation);
}
