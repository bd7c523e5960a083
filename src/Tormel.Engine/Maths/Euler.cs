using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>Turns given as degrees about the axes: first about z, then about x, then about y.</summary>
public static class Euler
{
    const float DegreesToRadians = MathF.PI / 180;

    public static Quaternion ToRotation(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(
            y * DegreesToRadians,
            x * DegreesToRadians,
            z * DegreesToRadians
        );

    public static Quaternion ToRotation(Vector3 degrees) =>
        ToRotation(degrees.X, degrees.Y, degrees.Z);

    /// <summary>The three angles of a turn, each from 0 to just below 360.</summary>
    public static Vector3 FromRotation(Quaternion rotation)
    {
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        var up = Vector3.Transform(Vector3.UnitY, rotation);
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        var x = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));

        // Looking straight up or down, turning about y and about z are the same: y takes it all.
        var upright = MathF.Abs(forward.Y) < 0.99999f;
        var y = upright ? MathF.Atan2(forward.X, forward.Z) : MathF.Atan2(-right.Z, right.X);
        var z = upright ? MathF.Atan2(right.Y, up.Y) : 0;
        return new(Positive(x), Positive(y), Positive(z));
    }

    static float Positive(float radians)
    {
        var degrees = radians / DegreesToRadians;
        if (degrees < 0)
            degrees += 360;
        return degrees >= 360 ? 0 : degrees;
    }
}
