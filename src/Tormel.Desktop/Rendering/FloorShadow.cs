using System.Numerics;

namespace Tormel.Desktop.Rendering;

/// <summary>A flat spot below the pile, as if the air there were a floor. It follows a shrinking pile softly.</summary>
public sealed class FloorShadow
{
    /// <summary>The share of the way that it covers in a second, as long as that is short.</summary>
    const float Pace = 7.7f;

    Vector3 middle;
    float radius;

    public void Follow(ContactShade pile, double seconds)
    {
        var wanted = pile.IsEmpty ? 0 : pile.Radius;
        if (radius < 0.1f)
            middle = pile.Center;
        var share = 1 - (float)Math.Exp(-seconds * Pace);
        middle = Vector3.Lerp(middle, pile.Center, share);
        radius += (wanted - radius) * share;
    }

    /// <summary>Middle and radii as shares of the picture.</summary>
    public Vector4 InPicture(CameraView view)
    {
        var place = Vector4.Transform(
            new Vector4(middle - view.ScreenUp * (radius * 0.92f), 1),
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
