using Tormel.Library.Interface;
using Tormel.Library.Maths;

namespace Tormel.Library.Motion;

public static class RectTransformTweenExtensions
{
    public static Tween DOSizeDeltaX(this Element target, float value, float duration) =>
        Tweens.Float(() => target.SizeDelta.X, value, duration, target.SetSizeDeltaX);

    public static Tween DOSizeDeltaY(this Element target, float value, float duration) =>
        Tweens.Float(() => target.SizeDelta.Y, value, duration, target.SetSizeDeltaY);

    /// <summary>
    /// The two inner points of a curve that swings out before it goes to its goal. An accent of 0 pushes a point
    /// sideways, 1 straight back.
    /// </summary>
    public static (Vector2 First, Vector2 Second) CalculateAnticipationBezierControlPoints(
        Vector2 from,
        Vector2 to,
        Vector2 referenceDirection,
        float intensityOrigin,
        float accentOrigin,
        float intensityDestiny,
        float accentDestiny
    )
    {
        var way = to - from;
        var isOnTheRight = referenceDirection.X * way.Y - way.X * referenceDirection.Y > 0;
        var side = (isOnTheRight ? way.RotateCW() : way.RotateCCW()).NormalizedOrZero();
        var ahead = way.NormalizedOrZero();
        return (
            from + Push(accentOrigin) * intensityOrigin,
            to + Push(accentDestiny) * intensityDestiny
        );

        Vector2 Push(float accent) => ((1 - accent) * side - accent * ahead).NormalizedOrZero();
    }
}
