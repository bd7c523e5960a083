using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Solving;

/// <summary>What every level that is played has to keep to.</summary>
public static class LevelCheck
{
    /// <summary>A move looks no farther than this, so a wider pile would let blocks fly through others.</summary>
    public const int WidestPile = BlockService.MoveOutThreshold - 1;

    const int FarthestCell = 100;

    /// <summary>The first thing that is wrong with the level, or null when it can be played and won.</summary>
    /// <param name="mayWait">Some blocks turn, so that nobody can say yet which ones get out.</param>
    public static LevelFault? FindFault(IReadOnlyList<BlockData> blocks, bool mayWait = false)
    {
        foreach (var block in blocks)
            if (FindFault(block) is { } fault)
                return fault;
        if (blocks.Count == 0)
            return new(null, "the level has no blocks");
        return FindSharedCell(blocks)
            ?? FindTooWide(blocks)
            ?? (mayWait ? null : FindStuck(blocks));
    }

    /// <summary>What is wrong with a block wherever it stands, or null.</summary>
    public static LevelFault? FindFault(BlockData block)
    {
        if (!Enum.IsDefined(block.BlockType))
            return new(block.Position, $"there is no block type {(int)block.BlockType}");
        if (block.BlockType.GetLocalVolume().Length == 0)
            return new(block.Position, $"a {block.BlockType} block has no shape");
        if (BlockService.GetWorldVolume(block).Any(IsFarOut))
            return new(block.Position, $"it lies more than {FarthestCell} cells from the middle");
        return
            block.BlockType
                is BlockType.Static1X1
                    or BlockType.Static1X2
                    or BlockType.ContagiousBlock
            ? new(block.Position, $"a {block.BlockType} block can never leave")
            : null;
    }

    static bool IsFarOut(Vector3Int cell) =>
        cell.X is < -FarthestCell or > FarthestCell
        || cell.Y is < -FarthestCell or > FarthestCell
        || cell.Z is < -FarthestCell or > FarthestCell;

    static LevelFault? FindSharedCell(IReadOnlyList<BlockData> blocks)
    {
        var taken = new HashSet<Vector3Int>(blocks.Count);
        foreach (var block in blocks)
        foreach (var cell in BlockService.GetWorldVolume(block))
            if (!taken.Add(cell))
                return new(cell, "two blocks stand here");
        return null;
    }

    static LevelFault? FindTooWide(IReadOnlyList<BlockData> blocks)
    {
        var box = blocks.SelectMany(block => BlockService.GetWorldVolume(block)).GetBounds();
        var width = 1 + Math.Max(box.Size.X, Math.Max(box.Size.Y, box.Size.Z));
        return width > WidestPile
            ? new(box.Max, $"the pile is {width} cells wide, and {WidestPile} is the most")
            : null;
    }

    static LevelFault? FindStuck(IReadOnlyList<BlockData> blocks)
    {
        var stuck = Solver.FindStuck(blocks);
        return stuck.Count == 0
            ? null
            : new(blocks[stuck[0]].Position, "this block can never get out");
    }
}
