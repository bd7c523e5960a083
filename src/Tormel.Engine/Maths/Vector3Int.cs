/*
 * A whole-number counterpart of Vector3 with unit steps and component-wise arithmetic. Operators
 * return new values, and the conversion to Vector3 is implicit, so cells can go straight into
 * float maths; floats hold whole numbers exactly only up to 16777216.
 */
using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>A cell of the grid, or a step between cells.</summary>
public readonly record struct Vector3Int(int X, int Y, int Z)
{
    public static readonly Vector3Int Zero = new(0, 0, 0);
    public static readonly Vector3Int One = new(1, 1, 1);
    public static readonly Vector3Int Right = new(1, 0, 0);
    public static readonly Vector3Int Left = new(-1, 0, 0);
    public static readonly Vector3Int Up = new(0, 1, 0);
    public static readonly Vector3Int Down = new(0, -1, 0);
    public static readonly Vector3Int Forward = new(0, 0, 1);
    public static readonly Vector3Int Back = new(0, 0, -1);

    public static Vector3Int operator +(Vector3Int a, Vector3Int b) =>
        new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    public static Vector3Int operator -(Vector3Int a, Vector3Int b) =>
        new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    public static Vector3Int operator -(Vector3Int a) => new(-a.X, -a.Y, -a.Z);

    public static Vector3Int operator *(Vector3Int a, int factor) =>
        new(a.X * factor, a.Y * factor, a.Z * factor);

    public static implicit operator Vector3(Vector3Int a) => new(a.X, a.Y, a.Z);

    /// <summary>
    /// Replaces the record's own hash but not its equality, so it must depend on nothing beyond X,
    /// Y and Z. Different factors keep swapped coordinates such as (1, 0, 0) and (0, 0, 1) apart.
    /// </summary>
    public override int GetHashCode() => X * 73856093 ^ Y * 19349663 ^ Z * 83492791;
}
