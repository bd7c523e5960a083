namespace Tormel.Game.Blocks.Rules;

/// <summary>One of the 24 ways a block can stand on the grid. Turns cells without rounding.</summary>
public readonly record struct QuarterTurn(Vector3Int Right, Vector3Int Up, Vector3Int Forward)
{
    static readonly QuarterTurn[] byCounts = CreateAll();

    /// <summary>The turn of so many quarters about z, then x, then y.</summary>
    public static QuarterTurn FromCounts(Vector3Int quarters) =>
        byCounts[(quarters.X & 3) << 4 | (quarters.Y & 3) << 2 | quarters.Z & 3];

    public Vector3Int Turn(Vector3Int cell) => Right * cell.X + Up * cell.Y + Forward * cell.Z;

    static QuarterTurn[] CreateAll()
    {
        var turns = new QuarterTurn[64];
        for (var i = 0; i < turns.Length; i++)
            turns[i] = new(
                Turn(Vector3Int.Right, i >> 4, i >> 2 & 3, i & 3),
                Turn(Vector3Int.Up, i >> 4, i >> 2 & 3, i & 3),
                Turn(Vector3Int.Forward, i >> 4, i >> 2 & 3, i & 3)
            );
        return turns;
    }

    static Vector3Int Turn(Vector3Int v, int x, int y, int z)
    {
        for (; z > 0; z--)
            v = new(-v.Y, v.X, v.Z);
        for (; x > 0; x--)
            v = new(v.X, -v.Z, v.Y);
        for (; y > 0; y--)
            v = new(v.Z, v.Y, -v.X);
        return v;
    }
}
