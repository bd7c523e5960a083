/*
 * Draws a random cell, type and turn, keeps the block if it passes the checks, and goes on with
 * the cells still free. Linked blocks come first, until their quota is used up; then blocks of one
 * cell follow. The loop ends when no cell is free or too many draws in a row have failed, so cells
 * can stay empty.
 */
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>Fills cells with blocks of one cell and a few linked ones, which keep away from each other.</summary>
public sealed class LinkedBlockLevelGenerator(IRandomService random, bool ensureSolvable)
    : ILevelGenerator
{
    const float LinkedShare = 0.05f;

    static readonly BlockType[] linkedBlockTypes =
    [
        BlockType.Linked3,
        BlockType.Linked4,
        BlockType.Linked5,
    ];

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) =>
        SurroundedSolver.IsSolvableFwdOnly(blocks);

    public LevelDataContainer Generate(Vector3Int[] positions)
    {
        var free = positions.ToList();
        var reserved = new HashSet<Vector3Int>();
        var blocks = new List<BlockData>();
        // The cast rounds down: 50 cells get at most 2 linked blocks, 19 get none.
        var linkedLeft = (int)(LinkedShare * positions.Length);
        for (var tries = 0; free.Count > 0 && tries < RandomDraws.MostTries; tries++)
        {
            var type = linkedLeft > 0 ? random.Element(linkedBlockTypes) : BlockType.Fwd1X1;
            var block = new BlockData(random.Element(free), type, random.QuarterTurns());
            var volume = BlockService.GetWorldVolume(block).ToArray();
            var isLinked = type.IsLinkedBlock();
            // A linked block needs its whole volume free and unreserved. A single block's cell was
            // drawn from the free ones, so it skips this check and may fill reserved cells.
            if (isLinked && !volume.All(cell => free.Contains(cell) && !reserved.Contains(cell)))
                continue;
            if (ensureSolvable && !IsSolvable([.. blocks, block]))
                continue;
            if (isLinked)
            {
                linkedLeft--;
                Reserve(volume.GetBounds(), reserved);
            }
            blocks.Add(block);
            free.RemoveAll(volume.Contains);
            tries = 0;
        }
        return new([.. blocks]);
    }

    /// <summary>Keeps the block's own room and the cells on its low sides free of other linked blocks.</summary>
    static void Reserve(BoundsInt room, HashSet<Vector3Int> reserved)
    {
        for (var x = room.Min.X - 1; x <= room.Max.X; x++)
        for (var y = room.Min.Y - 1; y <= room.Max.Y; y++)
        for (var z = room.Min.Z - 1; z <= room.Max.Z; z++)
            reserved.Add(new(x, y, z));
    }
}
