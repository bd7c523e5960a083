namespace Tormel.Game.Blocks.Camera;

/// <summary>
/// The cells of a pile that can come closest to an edge of the picture, from wherever it is looked at: the two ends of each
/// row. They are far fewer than the blocks.
/// </summary>
sealed class PileHull
{
    readonly List<Vector3> all = [];
    readonly List<Vector3> ends = [];
    (float First, float Last)[] rows = [];

    /// <summary>How many blocks there were.</summary>
    public int Blocks { get; private set; }

    /// <summary>Of the box around the blocks.</summary>
    public Vector3 Middle { get; private set; }
    public IReadOnlyList<Vector3> Cells => ends;

    public void Wrap(Group<GameEntity> blocks)
    {
        all.Clear();
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var block in blocks)
        {
            var place = block.orientation.Position;
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
            if (block.blockVolume.Values.Count == 1)
                all.Add(place);
            else
                foreach (var cell in block.blockVolume.Values)
                    all.Add(place + Vector3.Transform(cell, block.orientation.Rotation));
        }
        Blocks = blocks.Count;
        Middle = (low + high) / 2;
        FindEnds();
    }

    void FindEnds()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var cell in all)
            (low, high) = (Vector3.Min(low, cell), Vector3.Max(high, cell));
        ends.Clear();
        if (all.Count == 0)
            return;
        var depth = Row(high.Z - low.Z) + 1;
        var count = (Row(high.Y - low.Y) + 1) * depth;
        if (rows.Length < count)
            rows = new (float, float)[count];
        rows.AsSpan(0, count).Fill((float.MaxValue, float.MinValue));
        foreach (var cell in all)
        {
            ref var row = ref rows[Row(cell.Y - low.Y) * depth + Row(cell.Z - low.Z)];
            row = (Math.Min(row.First, cell.X), Math.Max(row.Last, cell.X));
        }
        for (var i = 0; i < count; i++)
        {
            var (first, last) = rows[i];
            if (first > last)
                continue;
            var (y, z) = (low.Y + i / depth, low.Z + i % depth);
            ends.Add(new(first, y, z));
            if (last > first)
                ends.Add(new(last, y, z));
        }
    }

    static int Row(float distance) => (int)MathF.Round(distance);
}
