using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>What makes a level hard, measured by playing it on paper.</summary>
/// <param name="FreeShare">Share of the blocks that can leave at the start.</param>
/// <param name="LongestChain">The most blocks that have to leave one after the other.</param>
/// <param name="AwayShare">Share of the blocks that leave on the sides the start view doesn't show.</param>
/// <param name="Turns">How often the pile has to be turned to see the next block that can leave.</param>
/// <param name="Looks">Blocks to look at until all are out, if free ones are found by chance.</param>
public sealed record Difficulty(
    int Blocks,
    float FreeShare,
    int LongestChain,
    float AwayShare,
    int Turns,
    float Looks
)
{
    // A turn takes about as long as looking at so many blocks.
    const float LooksPerTurn = 3;

    /// <summary>Grows with the time that a player needs.</summary>
    public float Rating => Looks + Turns * LooksPerTurn;

    /// <summary>Measures a level that can be won.</summary>
    public static Difficulty Of(IReadOnlyList<BlockData> blocks)
    {
        var steps = Solver.Play(blocks);
        var left = blocks.Count;
        return new(
            blocks.Count,
            (float)steps.Count(step => step.Round == 1) / blocks.Count,
            steps.Max(step => step.Round),
            (float)blocks.Count(LeavesAway) / blocks.Count,
            CountTurns(blocks),
            steps.Sum(step => (float)left-- / step.Free)
        );
    }

    static bool LeavesAway(BlockData block) =>
        Vector3.Dot(BlockService.GetWorldMoveDirection(block), new(1, 1, -1)) < 0;

    /// <summary>Taps all that can leave and is in sight, then turns to where most can be tapped.</summary>
    static int CountTurns(IReadOnlyList<BlockData> blocks)
    {
        var pile = new Pile(blocks);
        var free = Enumerable.Range(0, blocks.Count).Where(pile.CanLeave).ToList();
        var view = PileView.Start;
        var turns = 0;
        while (free.Count > 0)
        {
            if (free.FindIndex(block => view.CanTap(pile, block)) is >= 0 and var i)
            {
                TakeOut(free[i]);
                continue;
            }
            turns++;
            view = PileView.AllAround.MaxBy(side => free.Count(block => side.CanTap(pile, block)))!;

            // Deep in a hole: a player finds the angle between these views at which it shows.
            if (!free.Exists(block => view.CanTap(pile, block)))
                TakeOut(free[0]);
        }
        return turns;

        void TakeOut(int block)
        {
            free.Remove(block);
            pile.Remove(block);
            var freed = new List<int>();
            pile.CollectFreedBy(block, freed);
            free.AddRange(freed.Except(free));
        }
    }
}
