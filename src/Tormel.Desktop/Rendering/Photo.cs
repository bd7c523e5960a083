using System.Numerics;
using Tormel.Desktop.Rendering.Models;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>How a toy or a pile is put into a square picture, without perspective.</summary>
/// <param name="Size">Width and height of what is seen.</param>
readonly record struct Photo(CameraView View, Vector3 Middle, float Size, int Pixels)
{
    const int PilePixels = 384;
    const float Margin = 1.08f;

    // Whoever opens the level sees it from there.
    static readonly Vector3 towardsPlayer = Vector3.Normalize(new(0.72f, 0.70f, -1));

    public static Photo Of(ToyView toy)
    {
        var (side, above) = (float.DegreesToRadians(toy.Side), float.DegreesToRadians(toy.Above));
        var towardsCamera = new Vector3(
            MathF.Sin(side) * MathF.Cos(above),
            MathF.Sin(above),
            -MathF.Cos(side) * MathF.Cos(above)
        );
        return new(towardsCamera, new(0, toy.Middle, 0), toy.Size, toy.Pixels);
    }

    /// <summary>Fills the picture with all that is there.</summary>
    public static Photo Of(SceneTree pile)
    {
        var axes = CameraView.LookingAlong(-towardsPlayer);
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var model in pile.Models)
        {
            var place = model.Node.World * Matrix4x4.Transpose(axes);
            var half =
                (
                    Vector3.Abs(new(place.M11, place.M12, place.M13)) * model.Size.X
                    + Vector3.Abs(new(place.M21, place.M22, place.M23)) * model.Size.Y
                    + Vector3.Abs(new(place.M31, place.M32, place.M33)) * model.Size.Z
                ) / 2;
            min = Vector3.Min(min, place.Translation - half);
            max = Vector3.Max(max, place.Translation + half);
        }
        var size = Vector3.Max(max - min, Vector3.One);
        var middle = Vector3.Transform((min + max) / 2, axes);
        return new(towardsPlayer, middle, MathF.Max(size.X, size.Y) * Margin, PilePixels);
    }

    Photo(Vector3 towardsCamera, Vector3 middle, float size, int pixels)
        : this(LookAt(towardsCamera, middle, size), middle, size, pixels) { }

    static CameraView LookAt(Vector3 towardsCamera, Vector3 middle, float size)
    {
        var distance = MathF.Max(12, size * 2);
        var world = CameraView.LookingAlong(-towardsCamera);
        world.Translation = middle + towardsCamera * distance;
        var projection = Matrix4x4.Identity;
        projection.M11 = projection.M22 = 2 / size;
        projection.M33 = 1 / distance;
        projection.M43 = -1;
        return new(world, projection);
    }
}
