using System.Numerics;

namespace Tormel.Engine.Motion;

/// <summary>The courses of a punch and of a shake: swings between peaks that die away, at rest at both ends.</summary>
static class Swings
{
    /// <summary>How often something swings in a stretch of time; at least out and back.</summary>
    public static int Count(float seconds, int aSecond) => Math.Max(2, (int)(seconds * aSecond));

    /// <summary>
    /// Share of the way to the first peak. The first swing is the fastest: it is the blow. Each later one goes
    /// to the other side, as far as <paramref name="elasticity"/> lets it.
    /// </summary>
    public static float Punch(float t, int count, float elasticity)
    {
        // Swing n takes n times as long as the first.
        var place = (MathF.Sqrt(1 + 4 * t * count * (count + 1)) - 1) / 2;
        var swing = Math.Min((int)place, count - 1);
        var from = PunchPeak(swing - 1, count, elasticity);
        var to = PunchPeak(swing, count, elasticity);
        var ease = swing == 0 ? Ease.OutQuad : Ease.InOutSine;
        return from + (to - from) * ease(Math.Clamp(place - swing, 0, 1));
    }

    static float PunchPeak(int swing, int count, float elasticity)
    {
        if (swing < 0 || swing >= count - 1)
            return 0;
        var height = 1 - (float)swing / count;
        return swing % 2 == 0 ? height : -height * elasticity;
    }

    /// <summary>
    /// From side to side, each time turned by up to <paramref name="randomness"/> degrees. The same seed gives
    /// the same shake.
    /// </summary>
    public static Vector3 Shake(float t, int count, float randomness, bool fade, int seed)
    {
        var place = t * count;
        var swing = Math.Min((int)place, count - 1);
        var from = ShakePeak(swing - 1, count, randomness, fade, seed);
        var to = ShakePeak(swing, count, randomness, fade, seed);
        return Vector3.Lerp(from, to, Ease.InOutSine(Math.Clamp(place - swing, 0, 1)));
    }

    static Vector3 ShakePeak(int swing, int count, float randomness, bool fade, int seed)
    {
        if (swing < 0 || swing >= count - 1)
            return Vector3.Zero;
        var turn = Noise(seed, 0) * 180 + swing * 180 + Noise(seed, swing * 2 + 1) * randomness;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
        var depth = Noise(seed, swing * 2 + 2);
        return new Vector3(cos, sin, depth) * (fade ? 1 - (float)swing / count : 1);
    }

    /// <summary>From -1 to 1, always the same for the same numbers.</summary>
    static float Noise(int seed, int index)
    {
        var mixed = (uint)seed * 2654435761u ^ (uint)index * 2246822519u;
        mixed = (mixed ^ mixed >> 15) * 2246822519u;
        mixed = (mixed ^ mixed >> 13) * 3266489917u;
        return (mixed ^ mixed >> 16) / (float)uint.MaxValue * 2 - 1;
    }
}
