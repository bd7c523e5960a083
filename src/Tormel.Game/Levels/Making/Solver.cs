using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Levels.Making;

/// <summary>Whether a level can be won, by taking out one block after the other as a player does.</summary>
public static class Solver
{
    /// <summary>True when every block can leave, each with a free way out when its turn comes.</summary>
    public static bool CanEmpty(IReadOnlyList<BlockData> blocks) => FindStuck(blocks).Count == 0;

    /// <summary>The blocks that stay for ever; empty for a level that can be won.</summary>
    public static IReadOnlyList<int> FindStuck(IReadOnlyList<BlockData> blocks)
    {
        var order = FindOrder(blocks);
        return order.Count == blocks.Count
            ? []
            : [.. Enumerable.Range(0, blocks.Count).Except(order)];
    }

    /// <summary>An order in which the blocks can leave. Those that never can are missing from it.</summary>
    public static IReadOnlyList<int> FindOrder(IReadOnlyList<BlockData> blocks)
    {
        if (blocks.Count == 0)
            return [];
        var pile = new Pile(blocks);
        if (pile.Overlaps)
            return [];

        // Leaving never puts a block in another's way, so the first order found is as good as any.
        var order = new List<int>(blocks.Count);
        var known = new bool[blocks.Count];
        var freed = new List<int>();
        for (var i = 0; i < blocks.Count; i++)
            if (pile.CanLeave(i))
                freed.Add(i);

        for (var next = 0; ; next++)
        {
            foreach (var block in freed)
            {
                if (known[block])
                    continue;
                known[block] = true;
                order.Add(block);
            }
            freed.Clear();
            if (next == order.Count)
                return order;
            pile.Remove(order[next]);
            pile.CollectFreedBy(order[next], freed);
        }
    }
}
