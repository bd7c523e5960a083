using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>Turns that bring one direction to another. For turns given in degrees see <see cref="Euler"/>.</summary>
public static class Rotations
{
    /// <summary>Turns z towards <paramref name="forward"/> and y as far as possible towards <paramref name="up"/>.</summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        var z = forward.LengthSquared() < 1e-10f ? Vector3.UnitZ : Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-10f)
            return FromTo(Vector3.UnitZ, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(
            new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)
        );
    }

    public static Quaternion Look(Vector3 forward) => Look(forward, Vector3.UnitY);

    /// <summary>The shortest turn that brings one direction onto another.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        var a = Vector3.Normalize(from);
        var b = Vector3.Normalize(to);
        var dot = Vector3.Dot(a, b);
        if (dot > -0.999999f)
            return Quaternion.Normalize(new(Vector3.Cross(a, b), 1 + dot));
        var side = Vector3.Cross(Vector3.UnitX, a);
        if (side.LengthSquared() < 1e-6f)
            side = Vector3.Cross(Vector3.UnitY, a);
        return Quaternion.CreateFromAxisAngle(Vector3.Normalize(side), MathF.PI);
    }
}
