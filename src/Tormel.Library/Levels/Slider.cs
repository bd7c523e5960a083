using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>A block as the forward checks see it: whatever its type, it slides to where its front points.</summary>
sealed class Slider(BlockData block)
{
    public Vector3Int Position { get; private set; } = block.Position;
    public Vector3Int Facing { get; } = BlockService.GetForward(block);
    public Vector3Int[] Cells { get; } = [.. BlockService.GetWorldVolume(block)];

    public static List<Slider> From(IEnumerable<BlockData> blocks) =>
        [.. blocks.Select(block => new Slider(block))];

    /// <summary>Whether any cell of the other lies ahead of one of this block's cells.</summary>
    public bool IsBlockedBy(Slider other)
    {
        if (other.Position == Position)
            return false;
        foreach (var cell in Cells)
        foreach (var target in other.Cells)
            if (IsAhead(cell, target))
                return true;
        return false;
    }

    /// <summary>The two come towards each other on one line, so neither ever gets past.</summary>
    public bool Faces(Slider other) => other.Facing == -Facing;

    bool IsAhead(Vector3Int from, Vector3Int cell)
    {
        var way = cell - from;
        var steps = way.X * Facing.X + way.Y * Facing.Y + way.Z * Facing.Z;
        return steps > 0 && way == Facing * steps;
    }

    public void Step()
    {
        Position += Facing;
        for (var i = 0; i < Cells.Length; i++)
            Cells[i] += Facing;
    }
}
