using System.Numerics;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// A flat spot below the pile, as if the air there were a floor. It gets smaller with the pile; the floor stays where the
/// whole level needed it.
/// </summary>
public sealed class FloorShadow
{
    /// <summary>The share of the way that it covers in a second, as long as that is short.</summary>
    const float Pace = 7.7f;

    Vector3 middle;
    float radius;

    // The whole level.
    Vector3 center;
    float reach;

    public void Follow(ContactShade pile, double seconds)
    {
        var wanted = pile.IsGone ? 0 : pile.Radius;
        if (radius < 0.1f)
        {
            middle = pile.Center;
            reach = 0;
        }
        if (wanted >= reach)
            (center, reach) = (pile.Center, wanted);
        var share = 1 - (float)Math.Exp(-seconds * Pace);
        middle = Vector3.Lerp(middle, pile.Center, share);
        radius += (wanted - radius) * share;
    }

    /// <summary>Middle and radii as shares of the picture.</summary>
    public Vector4 InPicture(CameraView view)
    {
        var down = reach * 0.92f + Vector3.Dot(middle - center, view.ScreenUp);
        var place = Vector4.Transform(
            new Vector4(middle - view.ScreenUp * down, 1),
            view.ViewProjection
        );
        var size = radius * 0.36f / place.W;
        return new(
            place.X / place.W / 2 + 0.5f,
            place.Y / place.W / 2 + 0.5f,
            size * view.Projection.M11,
            size * view.Projection.M22 * 0.26f
        );
    }
}
