namespace Tormel.Game.Base.Ui.FlyingIcons;

/// <summary>Bursts out to a point beside the way, hangs there for a moment and dives into the counter.</summary>
sealed class FlightPath(Vector2 from, Vector2 beside, Func<Vector2> to)
{
    Vector2 end = to();

    /// <param name="t">Share of the time. A counter that moves meanwhile is followed softly.</param>
    public Vector2 At(float t)
    {
        end = Vector2.Lerp(end, to(), 0.15f);
        var way = 2 * t - 1;
        var share = (t + 0.5f + 0.5f * way * MathF.Abs(way)) / 2;
        return BezierMath.GetPoint(from, beside, beside, end, share);
    }
}
