using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>
/// Takes a full shape apart from the outside and gives each cell the direction in which it could leave. Played in
/// the same order the level comes apart, so it can always be won, and nothing ever has to be tried twice.
/// </summary>
public sealed class PeelingLevelGenerator(IRandomService random, PeelingStyle style)
    : ILevelGenerator
{
    public const int AllWays = 0b111111;

    public PeelingLevelGenerator(IRandomService random)
        : this(random, new()) { }

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) => Solver.CanEmpty(blocks);

    public LevelDataContainer Generate(Vector3Int[] positions)
    {
        if (positions.Length == 0)
            return new([]);
        var peel = new Peel(positions, style, random);
        var plan =
            style.Search == null && style.Turns > 0
                ? new TurnPlan(peel, style.Turns, random)
                : null;
        var search = style.Search == null ? null : new SearchPlan(peel, style, random);
        var blocks = new List<BlockData>(positions.Length);
        var bigBlocks = new Queue<BlockType>(style.BigBlocks);
        while (peel.CellsLeft > 0)
        {
            var (cell, way) = search?.Choose()
                ?? (plan == null ? null : Choose(peel, plan))
                ?? Choose(peel, peel)!.Value;
            var isBig = bigBlocks.Count > 0 && random.Int(peel.CellsLeft) < 2 * bigBlocks.Count;
            var block = isBig ? FitBigBlock(peel, bigBlocks.Dequeue(), cell, way) : null;
            block ??= LevelText.SmallBlock(cell, way);
            peel.Take(block.Value);
            plan?.Take(block.Value);
            blocks.Add(block.Value);
        }
        return new([.. blocks]);
    }

    /// <summary>Of some cells the one that has the most others in its way.</summary>
    (Vector3Int Cell, int Way)? Choose(Peel peel, IPeelingOrder order)
    {
        (Vector3Int Cell, int Way)? best = null;
        var most = -1f;
        for (var i = 0; i < style.Choices && order.PickCell() is { } cell; i++)
        for (var ways = order.WaysOf(cell); ways != 0; ways &= ways - 1)
        {
            var way = BitOperations.TrailingZeroCount(ways);
            var score = peel.CountCrossed(cell, way) + random.Float();
            if (score <= most)
                continue;
            most = score;
            best = (cell, way);
        }
        return best;
    }

    BlockData? FitBigBlock(Peel peel, BlockType type, Vector3Int cell, int way)
    {
        var first = random.Int(64);
        for (var i = 0; i < 64; i++)
        {
            var turn = first + i & 63;
            var block = new BlockData(cell, type, new(turn >> 4, turn >> 2 & 3, turn & 3));
            if (
                BlockService.GetForward(block) == BlockService.Directions[way]
                && peel.CanTake(block, way)
            )
                return block;
        }
        return null;
    }
}
