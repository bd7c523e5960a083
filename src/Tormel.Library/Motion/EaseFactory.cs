/*
 * Builds an easing from a cubic start, a straight middle and a mirrored cubic end, joined without
 * a jump in value or speed.
 */
namespace Tormel.Library.Motion;

public static class EaseFactory
{
    /// <summary>Starts and ends softly and runs evenly in between; both parts are shares of the time.</summary>
    public static EaseFunction EaseAttackDecay(float attackRatio, float decayRatio)
    {
        if (attackRatio + decayRatio > 1)
            throw new ArgumentException("Sum of attack and decay ratio must not be bigger than 1.");
        // The three parts must add up to 1: with both ratios 0.25, speed is 1.5, each end covers
        // 0.125 and the middle 0.75.
        var speed = 1 / (1 - 2f / 3 * (attackRatio + decayRatio));
        var attack = attackRatio * speed / 3;
        var decay = decayRatio * speed / 3;
        return t =>
        {
            if (t >= 1)
                return 1;
            if (t < attackRatio)
                return BezierMath.GetPoint(0, 0, 0, attack, t / attackRatio);
            if (t > 1 - decayRatio)
                return 1 - BezierMath.GetPoint(0, 0, 0, decay, (1 - t) / decayRatio);
            return attack + (t - attackRatio) * speed;
        };
    }
}
