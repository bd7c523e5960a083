namespace Tormel.Game.Blocks.Camera;

/// <summary>How far away the camera must stand to see something whole.</summary>
public static class CameraFit
{
    /// <summary>The distance from the middle of a box at which its near face fills the view.</summary>
    /// <param name="fieldOfView">Degrees from the lower to the upper edge.</param>
    /// <param name="aspect">Width of the view by its height.</param>
    public static float Box(Bounds box, float fieldOfView, float aspect)
    {
        var half = box.Extents;
        var slope = Slope(fieldOfView);
        return half.Z + Math.Max(half.X / (aspect * slope), half.Y / slope);
    }

    /// <summary>The distance at which a ball fills a share of the view's height.</summary>
    public static float Ball(float radius, float fieldOfView, float share)
    {
        var slope = Slope(fieldOfView) * share;
        return radius * MathF.Sqrt(1 + slope * slope) / slope;
    }

    static float Slope(float fieldOfView) => MathF.Tan(float.DegreesToRadians(fieldOfView) / 2);
}
