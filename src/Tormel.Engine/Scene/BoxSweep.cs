using System.Numerics;

namespace Tormel.Engine.Scene;

/// <summary>Two boxes of which one moves: they touch while their shadows overlap on every axis that could part them.</summary>
static class BoxSweep
{
    /// <summary>
    /// The distance after which an upright box touches another one, given as a cube's placement and seen from the
    /// middle of the first; null if it never does.
    /// </summary>
    public static float? Meets(
        Vector3 half,
        Vector3 direction,
        float distance,
        Vector3 away,
        in Matrix4x4 other
    )
    {
        ReadOnlySpan<Vector3> upright = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        ReadOnlySpan<Vector3> sides =
        [
            new Vector3(other.M11, other.M12, other.M13) / 2,
            new Vector3(other.M21, other.M22, other.M23) / 2,
            new Vector3(other.M31, other.M32, other.M33) / 2,
        ];
        var (enter, leave) = (0f, distance);
        for (var i = 0; i < 3; i++)
        {
            if (!Narrow(upright[i], sides, ref enter, ref leave))
                return null;
            if (!Narrow(Vector3.Cross(sides[i], sides[(i + 1) % 3]), sides, ref enter, ref leave))
                return null;
            for (var j = 0; j < 3; j++)
                if (!Narrow(Vector3.Cross(upright[i], sides[j]), sides, ref enter, ref leave))
                    return null;
        }
        return enter;

        bool Narrow(Vector3 axis, ReadOnlySpan<Vector3> sides, ref float enter, ref float leave)
        {
            if (axis.LengthSquared() < 1e-8f)
                return true;
            var reach = Vector3.Dot(Vector3.Abs(axis), half);
            foreach (var side in sides)
                reach += MathF.Abs(Vector3.Dot(axis, side));
            var gap = Vector3.Dot(axis, away);
            var speed = Vector3.Dot(axis, direction);
            if (MathF.Abs(speed) < 1e-6f)
                return MathF.Abs(gap) <= reach;
            var (one, two) = ((gap - reach) / speed, (gap + reach) / speed);
            enter = Math.Max(enter, Math.Min(one, two));
            leave = Math.Min(leave, Math.Max(one, two));
            return enter <= leave;
        }
    }
}
