using System.Collections;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>Who waits for whom in a level that can be won, directly or through others.</summary>
public sealed class WaitingBlocks
{
    // By block, those that have to leave before it.
    readonly BitArray[] before;

    public WaitingBlocks(IReadOnlyList<BlockData> blocks)
    {
        Pile = new(blocks);
        before = new BitArray[blocks.Count];

        // In this order everything ahead of a block is known already.
        foreach (var block in Solver.FindOrder(blocks))
        {
            before[block] = new(blocks.Count);
            foreach (var other in Pile.FindAhead(block))
            {
                before[block].Or(before[other]);
                before[block][other] = true;
            }
        }
    }

    public Pile Pile { get; }

    public bool WaitsFor(int block, int other) => before[block][other];

    /// <summary>All that have to leave before a block can.</summary>
    public IEnumerable<int> FindBefore(int block) =>
        Enumerable.Range(0, before.Length).Where(other => before[block][other]);

    public int CountBefore(int block) => FindBefore(block).Count();

    /// <summary>How many of the other blocks wait for at least one of these.</summary>
    public int CountWaitingFor(IReadOnlyCollection<int> some) =>
        Enumerable
            .Range(0, before.Length)
            .Count(block => !some.Contains(block) && some.Any(other => before[block][other]));
}
