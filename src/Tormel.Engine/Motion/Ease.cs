/*
 * Easing curves as stateless functions, created once and shared, that run from 0 at t = 0 to 1 at
 * t = 1. Small factories build the power and back curves by capturing an exponent or overshoot;
 * the out and in-out forms mirror the in form. Inputs are not clamped, and back and elastic curves
 * leave 0..1 on the way.
 */
namespace Tormel.Engine.Motion;

/// <summary>Maps the share of time to the share of the way.</summary>
public delegate float EaseFunction(float t);

public static class Ease
{
    public const float BackOvershoot = 1.70158f;

    public static readonly EaseFunction Linear = t => t;
    public static readonly EaseFunction InSine = t => 1 - MathF.Cos(t * MathF.PI / 2);
    public static readonly EaseFunction OutSine = t => MathF.Sin(t * MathF.PI / 2);
    public static readonly EaseFunction InOutSine = t => (1 - MathF.Cos(t * MathF.PI)) / 2;
    public static readonly EaseFunction InQuad = In(2);
    public static readonly EaseFunction OutQuad = Out(2);
    public static readonly EaseFunction InCubic = In(3);
    public static readonly EaseFunction OutCubic = Out(3);
    public static readonly EaseFunction InOutCubic = InOut(3);
    public static readonly EaseFunction InQuart = In(4);
    public static readonly EaseFunction InQuint = In(5);
    /// <summary>
    /// At 1 the formula alone would stop at 1 - 1/1024, hence the separate end.
    /// </summary>
    public static readonly EaseFunction OutExpo = t => t >= 1 ? 1 : 1 - MathF.Pow(2, -10 * t);
    public static readonly EaseFunction OutCirc = t => MathF.Sqrt(1 - (t - 1) * (t - 1));
    public static readonly EaseFunction InBack = InBackBy(BackOvershoot);
    public static readonly EaseFunction OutBack = OutBackBy(BackOvershoot);
    public static readonly EaseFunction InOutBack = InOutBackBy(BackOvershoot);
    public static readonly EaseFunction OutElastic = t =>
        t <= 0 ? 0
        : t >= 1 ? 1
        : MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * MathF.Tau / 0.3f) + 1;
    public static readonly EaseFunction OutBounce = Bounce;

    /// <summary>
    /// The bracket is 1 at t = 1 whatever the overshoot, and negative early on: with 1.70158, t =
    /// 0.5 gives about -0.088.
    /// </summary>
    public static EaseFunction InBackBy(float overshoot) =>
        t => t * t * ((overshoot + 1) * t - overshoot);

    public static EaseFunction OutBackBy(float overshoot)
    {
        var into = InBackBy(overshoot);
        return t => 1 - into(1 - t);
    }

    public static EaseFunction InOutBackBy(float overshoot)
    {
        var into = InBackBy(overshoot * 1.525f);
        return t => t < 0.5f ? into(2 * t) / 2 : 1 - into(2 - 2 * t) / 2;
    }

    static EaseFunction In(int power) => t => MathF.Pow(t, power);

    static EaseFunction Out(int power) => t => 1 - MathF.Pow(1 - t, power);

    /// <summary>
    /// Two half-size curves meet at 0.5: with power 3, 0.25 gives 0.0625 and 0.75 gives 0.9375.
    /// </summary>
    static EaseFunction InOut(int power) =>
        t => t < 0.5f ? MathF.Pow(2 * t, power) / 2 : 1 - MathF.Pow(2 - 2 * t, power) / 2;

    static float Bounce(float t)
    {
        const float n = 7.5625f;
        const float d = 2.75f;
        if (t < 1 / d)
            return n * t * t;
        // The assignment shifts t before the second factor reads it, so the shifted value is
        // squared. This arc starts at 1, dips to 0.75 at t = 1.5 / d and returns to 1; the later
        // ones dip less.
        if (t < 2 / d)
            return n * (t -= 1.5f / d) * t + 0.75f;
        if (t < 2.5f / d)
            return n * (t -= 2.25f / d) * t + 0.9375f;
        return n * (t -= 2.625f / d) * t + 0.984375f;
    }
}
