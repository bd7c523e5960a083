/*
 * Turns a diagonal direction into an angle in degrees, and from that into a rotation about z.
 */
namespace Tormel.Library.Maths;

/// <summary>The four slanting ways on a flat board.</summary>
public enum OrdinalDirection
{
    /// <summary>
    /// The order is part of the angle formula: 0 gives 45, 1 gives 135, 2 gives 225 and 3 gives
    /// 315.
    /// </summary>
    TopRight,
    TopLeft,
    BottomLeft,
    BottomRight,
}

public static class OrdinalDirectionExtensions
{
    /// <summary>Degrees from the right, counter-clockwise.</summary>
    public static float GetAngle(this OrdinalDirection direction) =>
        direction is >= OrdinalDirection.TopRight and <= OrdinalDirection.BottomRight
            ? 45 + (int)direction * 90
            : throw new ArgumentOutOfRangeException(nameof(direction), direction, null);

    public static Quaternion ToRotationZ(this OrdinalDirection direction) =>
        Rotations.FromEuler(0, 0, direction.GetAngle());
}
