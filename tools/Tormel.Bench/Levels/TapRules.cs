/*
 * Measures two questions about a full box of 250 blocks: how far each can slide, and whether its
 * line ahead is free. Run creates the blocks in a bare host and takes no game step, so the pile
 * stays the same throughout. Both questions are compared with AskTable, which walks an array of
 * taken cells, and each is also checked for what it allocates.
 */
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;

namespace Tormel.Bench.Levels;

/// <summary>What taps and the bot ask about a big level.</summary>
sealed class TapRules : ISection
{
    const int Width = 5;
    const int Height = 10;
    const int Count = Width * Width * Height;

    /// <summary>
    /// Every question adds its result here, which gives the loops an effect that outlasts the call,
    /// so the compiler can't drop them as useless.
    /// </summary>
    int answers;

    public string Name => "Tap rules";

    public string Floor => "the same questions to a table of bits, one for each cell";

    public string Rest =>
        "big blocks, blocks that share a cell, and those that are on their way out";

    public void Run(Report report)
    {
        using var host = new Host(new() { Store = new MemoryStore(), ContentFolder = "." });
        var cells = Enumerable
            .Range(0, Count)
            .Select(i => new Vector3Int(i % Width, i / Width % Width, i / Width / Width))
            .ToArray();
        var level = new PeelingLevelGenerator(new RandomService(1)).Generate(cells).Blocks;
        var blocks = Array.ConvertAll(level, data =>
            BlockFactory.CreateBlock(Contexts.sharedInstance, data, "")
        );

        void AskHowFar()
        {
            foreach (var block in blocks)
                answers += BlockService.GetMaximumMoveDistance(
                    block,
                    BlockService.GetWorldMoveDirection(block)
                );
        }
        void AskWhetherFree()
        {
            foreach (var block in blocks)
                answers += BlockService.CanMoveOut(block) ? 1 : 0;
        }

        var isTaken = new bool[Width, Width, Height];
        foreach (var (x, y, z) in cells)
            isTaken[x, y, z] = true;
        // Positions and directions are fetched once, outside the measurement, so the floor is the
        // walk through the table alone.
        var ways = Array.ConvertAll(blocks, block =>
            (block.orientation.Position, BlockService.GetWorldMoveDirection(block))
        );
        void AskTable()
        {
            foreach (var (cell, way) in ways)
            {
                var next = cell + way;
                // IsInside has to come first, as it guards the array access. From (4, 2, 3) with
                // the way (1, 0, 0) the next cell is outside and counts 1; with (-1, 0, 0) it is
                // (3, 2, 3), which is taken, and counts 0.
                while (IsInside(next) && !isTaken[next.X, next.Y, next.Z])
                    next += way;
                answers += IsInside(next) ? 0 : 1;
            }
        }

        report.Time($"how far each of {Count} blocks can slide", AskHowFar, AskTable);
        report.Allocated("what that allocates", AskHowFar);
        report.Time($"which of {Count} blocks have a free line ahead", AskWhetherFree, AskTable);
        report.Allocated("what that allocates", AskWhetherFree);
    }

    /// <summary>
    /// As an unsigned number -1 becomes 4294967295, so one comparison per axis rejects both
    /// negative and too large values.
    /// </summary>
    static bool IsInside(Vector3Int cell) =>
        (uint)cell.X < Width && (uint)cell.Y < Width && (uint)cell.Z < Height;
}
