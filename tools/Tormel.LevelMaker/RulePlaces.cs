using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker;

/// <summary>
/// Finds the blocks for rules that belong to a level's layout, so that most of the pile waits for them and the rule
/// changes what the player does next.
/// </summary>
static class RulePlaces
{
    // A key that can leave at once would be no rule at all, one deep in the pile too long a wait.
    const int LeastBeforeKey = 4;
    const int MostBeforeKey = 15;

    // A lock that is seen at once tells the player what to look for.
    const int InSightWeight = 2;

    /// <summary>The block with neighbours that most others wait for, and a key that waits for none of them.</summary>
    public static string FindLock(LevelRecipe recipe, BlockData[] blocks)
    {
        var waiting = new WaitingBlocks(blocks);
        var locked = recipe.Count("locked");
        var small = Enumerable
            .Range(0, blocks.Length)
            .Where(block => blocks[block].BlockType == BlockType.Fwd1X1)
            .ToArray();
        var found = small
            .Select(middle => (int[])[middle, .. FindNeighbours(blocks, small, middle)])
            .Where(group => group.Length >= locked)
            .Select(group => group[..locked])
            .Select(group => (Group: group, Key: FindKey(small, group, waiting)))
            .Where(place => place.Key != null)
            .MaxBy(place =>
                waiting.CountWaitingFor(place.Group)
                * (IsInSight(waiting, place.Group[0]) ? InSightWeight : 1)
            );
        var cells = found.Group.Select(block => Cell(blocks[block])).ToArray();
        return $$"""{"Level": {{recipe.Number}}, "Positions": {"KeyPosition": {{Cell(blocks[found.Key!.Value])}}, "LockPosition": {{cells[0]}}, "LockedPositions": [{{string.Join(", ", cells[1..])}}] } }""";
    }

    static IEnumerable<int> FindNeighbours(BlockData[] blocks, int[] small, int middle) =>
        small.Where(block =>
            BlockService.Directions.Contains(blocks[block].Position - blocks[middle].Position)
        );

    static int? FindKey(int[] small, int[] locked, WaitingBlocks waiting) =>
        small
            .Where(key =>
                !locked.Contains(key) && !locked.Any(block => waiting.WaitsFor(key, block))
            )
            .Where(key => waiting.CountBefore(key) is >= LeastBeforeKey and <= MostBeforeKey)
            .OrderByDescending(key => IsInSight(waiting, key))
            .Select(key => (int?)key)
            .FirstOrDefault();

    /// <summary>
    /// Blocks that stand in each other's way, the first in that of a block that isn't frozen: its bump sets them off.
    /// </summary>
    public static string FindChain(LevelRecipe recipe, BlockData[] blocks)
    {
        var waiting = new WaitingBlocks(blocks);
        var frozen = recipe.Count("frozen");
        var chain = Enumerable
            .Range(0, blocks.Length)
            .Select(start => Follow(start, frozen, waiting.Pile))
            .Where(chain => chain.Count == frozen)
            .MaxBy(waiting.CountWaitingFor)!;
        return $$"""{"Level": {{recipe.Number}}, "ColorReactionBlockPositions": [{{string.Join(", ", chain.Select(block => Cell(blocks[block])))}}]}""";
    }

    static List<int> Follow(int start, int length, Pile pile)
    {
        var chain = new List<int>();
        for (var block = start; chain.Count < length && pile.FindAhead(block) is [var next, ..]; )
            chain.Add(block = next);
        return chain;
    }

    static bool IsInSight(WaitingBlocks waiting, int block) =>
        PileView.Start.CanTap(waiting.Pile, block);

    static string Cell(BlockData block) =>
        FormattableString.Invariant(
            $"[{block.Position.X}, {block.Position.Y}, {block.Position.Z}]"
        );
}
