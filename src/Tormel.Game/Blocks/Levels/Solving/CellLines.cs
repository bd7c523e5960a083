using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Solving;

/// <summary>The taken cells of a box. Each line of cells is one row of bits, so a way out is a single look.</summary>
public sealed class CellLines
{
    /// <summary>The longest side a box can have.</summary>
    public const int Longest = 64;

    const int LookAhead = BlockService.MoveOutThreshold - 1;

    readonly Vector3Int min;
    readonly Vector3Int size;
    readonly ulong[] alongX;
    readonly ulong[] alongY;
    readonly ulong[] alongZ;

    public CellLines(BoundsInt box)
    {
        min = box.Min;
        size = box.Size + Vector3Int.One;
        if (Math.Max(size.X, Math.Max(size.Y, size.Z)) > Longest)
            throw new ArgumentException($"The cells lie more than {Longest} apart.", nameof(box));
        alongX = new ulong[size.Y * size.Z];
        alongY = new ulong[size.X * size.Z];
        alongZ = new ulong[size.X * size.Y];
    }

    public int CellCount => size.X * size.Y * size.Z;

    /// <summary>The cell's place in an array of <see cref="CellCount"/> entries.</summary>
    public int IndexOf(Vector3Int cell)
    {
        var c = cell - min;
        return (c.X * size.Y + c.Y) * size.Z + c.Z;
    }

    public bool IsInBox(Vector3Int cell)
    {
        var c = cell - min;
        return (uint)c.X < size.X && (uint)c.Y < size.Y && (uint)c.Z < size.Z;
    }

    public bool Contains(Vector3Int cell)
    {
        var c = cell - min;
        return IsInBox(cell) && (alongZ[c.X * size.Y + c.Y] >> c.Z & 1) != 0;
    }

    public void Add(Vector3Int cell)
    {
        var c = cell - min;
        alongX[c.Y * size.Z + c.Z] |= 1UL << c.X;
        alongY[c.X * size.Z + c.Z] |= 1UL << c.Y;
        alongZ[c.X * size.Y + c.Y] |= 1UL << c.Z;
    }

    public void Remove(Vector3Int cell)
    {
        var c = cell - min;
        alongX[c.Y * size.Z + c.Z] &= ~(1UL << c.X);
        alongY[c.X * size.Z + c.Z] &= ~(1UL << c.Y);
        alongZ[c.X * size.Y + c.Y] &= ~(1UL << c.Z);
    }

    /// <summary>Steps to the first taken cell ahead, or the whole flight when the way out is free.</summary>
    public int DistanceAhead(Vector3Int cell, int direction)
    {
        var ahead = Ahead(cell, direction);
        return ahead == 0
            ? BlockService.MoveOutThreshold
            : BitOperations.TrailingZeroCount(ahead) + 1;
    }

    public bool IsWayFree(Vector3Int cell, int direction) => Ahead(cell, direction) == 0;

    public int CountAhead(Vector3Int cell, int direction) =>
        BitOperations.PopCount(Ahead(cell, direction));

    /// <summary>The taken cells that a block meets on its way; the lowest bit is the next cell.</summary>
    ulong Ahead(Vector3Int cell, int direction)
    {
        var c = cell - min;
        var (line, place) = (direction >> 1) switch
        {
            0 => (alongX[c.Y * size.Z + c.Z], c.X),
            1 => (alongY[c.X * size.Z + c.Z], c.Y),
            _ => (alongZ[c.X * size.Y + c.Y], c.Z),
        };
        var ahead = (direction & 1) == 0 ? line >> place >> 1 : Reverse(line << 63 - place << 1);
        return ahead & (1UL << LookAhead) - 1;
    }

    static ulong Reverse(ulong bits)
    {
        bits = bits >> 1 & 0x5555555555555555 | (bits & 0x5555555555555555) << 1;
        bits = bits >> 2 & 0x3333333333333333 | (bits & 0x3333333333333333) << 2;
        bits = bits >> 4 & 0x0F0F0F0F0F0F0F0F | (bits & 0x0F0F0F0F0F0F0F0F) << 4;
        return System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(bits);
    }
}
