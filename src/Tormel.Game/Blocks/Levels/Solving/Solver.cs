using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Solving;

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
    public static IReadOnlyList<int> FindOrder(IReadOnlyList<BlockData> blocks) =>
        [.. Play(blocks).Select(step => step.Block)];

    /// <summary>Plays the level on paper; first come, first out.</summary>
    /// <param name="isHeld">Blocks that never leave, and stay in the way of others.</param>
    public static IReadOnlyList<Step> Play(
        IReadOnlyList<BlockData> blocks,
        Func<int, bool>? isHeld = null
    )
    {
        if (blocks.Count == 0)
            return [];
        var pile = new Pile(blocks);
        if (pile.Overlaps)
            return [];

        // Leaving never puts a block in another's way, so the first order found is as good as any.
        var steps = new List<Step>(blocks.Count);
        var known = new bool[blocks.Count];
        var freed = new List<int>();
        for (var i = 0; i < blocks.Count; i++)
            if (pile.CanLeave(i))
                freed.Add(i);

        for (var next = 0; ; next++)
        {
            var round = next == 0 ? 1 : steps[next - 1].Round + 1;
            foreach (var block in freed)
            {
                if (known[block] || isHeld?.Invoke(block) == true)
                    continue;
                known[block] = true;
                steps.Add(new(block, round, 0));
            }
            freed.Clear();
            if (next == steps.Count)
                return steps;
            steps[next] = steps[next] with { Free = steps.Count - next };
            pile.Remove(steps[next].Block);
            pile.CollectFreedBy(steps[next].Block, freed);
        }
    }

    /// <param name="Round">1 for a block that is free at the start, else one more than the last in its way.</param>
    /// <param name="Free">Blocks that could leave at this moment, this one included.</param>
    public readonly record struct Step(int Block, int Round, int Free);
}
