using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>What the camera sees in this picture, and the light that moves along with it.</summary>
public readonly record struct CameraView(Matrix4x4 World, Matrix4x4 Projection)
{
    // The light was set for a view from the upper right; whoever turns the pile keeps it over the left shoulder.
    static readonly Vector3 lightForFirstView = Vector3.Normalize(new(0.30f, 1, -0.52f));
    static readonly Matrix4x4 firstView = LookingAlong(-new Vector3(0.72f, 0.70f, -1));

    public Vector3 Eye => World.Translation;
    public Vector3 Forward => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, World));

    public Matrix4x4 ViewProjection =>
        Matrix4x4.Invert(World, out var view) ? view * Projection : Projection;

    public Vector3 ScreenUp => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitY, World));

    public Vector3 Light => Studio(lightForFirstView);
    public Vector3 Up => Studio(Vector3.UnitY);

    /// <summary>Towards the player and the light, out of the pile.</summary>
    public Vector3 Outwards => Studio(new(1, 1, -1));

    /// <param name="seen">Size of the picture in pixels of the column.</param>
    public static CameraView Of(SceneCamera camera, Matrix4x4 world, Vector2 shift, Vector2 seen)
    {
        var half = seen / 2;
        shift /= half;
        var (near, far) = (camera.Near, camera.Far);
        var projection = new Matrix4x4();
        if (camera.IsOrthographic)
        {
            var size = Screen.ColumnHeight / 2 / camera.OrthographicSize;
            projection.M11 = size / half.X;
            projection.M22 = size / half.Y;
            projection.M33 = 2 / (far - near);
            projection.M41 = shift.X;
            projection.M42 = shift.Y;
            projection.M43 = -(far + near) / (far - near);
            projection.M44 = 1;
        }
        else
        {
            var size = Screen.ColumnHeight / 2 / MathF.Tan(camera.FieldOfView * MathF.PI / 360);
            projection.M11 = size / half.X;
            projection.M22 = size / half.Y;
            projection.M31 = shift.X;
            projection.M32 = shift.Y;
            projection.M33 = (far + near) / (far - near);
            projection.M34 = 1;
            projection.M43 = -2 * far * near / (far - near);
        }
        return new(world, projection);
    }

    /// <summary>A rotation that looks along a direction with its head up.</summary>
    public static Matrix4x4 LookingAlong(Vector3 direction) =>
        Matrix4x4.CreateFromQuaternion(Rotations.Look(direction));

    Vector3 Studio(Vector3 direction)
    {
        var seen = Vector3.TransformNormal(direction, Matrix4x4.Transpose(firstView));
        return Vector3.Normalize(Vector3.TransformNormal(seen, World));
    }
}
