using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>
/// Plays a level on paper as people do: looks at what one side shows, taps what seems free, and turns the pile when
/// nothing does any more. What seems free is a block with nothing right in front of it; whether something stands
/// further away, this player overlooks now and then.
/// </summary>
sealed class PaperPlayer
{
    // With fewer blocks in sight a player searches.
    const int Thin = 2;

    // The last blocks are few in any case.
    const int End = 5;

    readonly Pile pile;
    readonly RandomService random;
    readonly State[] states;

    // What seems free, and what has something right in front of it: that block's number stands in "next".
    readonly List<int> open = [];
    readonly List<int> waiting = [];
    readonly int[] next;
    PileView view = PileView.Start;
    int lastOut = -1;

    /// <param name="overlooks">How often a block far ahead isn't seen, from 0 to 1.</param>
    public PaperPlayer(IReadOnlyList<BlockData> blocks, float overlooks, int seed)
    {
        pile = new(blocks);
        random = new(seed);
        states = new State[blocks.Count];
        next = new int[blocks.Count];
        for (var block = 0; block < blocks.Count; block++)
        {
            states[block].IsJudged = !random.Bool(overlooks);
            next[block] = pile.FindNext(block);
            (next[block] < 0 ? open : waiting).Add(block);
        }
    }

    public int WrongTaps { get; private set; }

    public int Turns { get; private set; }

    /// <summary>Taps at which hardly any free block was in sight.</summary>
    public int ThinTaps { get; private set; }

    // Sums over all right taps.
    public int FreeInSight { get; private set; }
    public int LuresInSight { get; private set; }
    public float Looks { get; private set; }

    /// <summary>Plays to the end; the level has to be one that can be won.</summary>
    public void Play()
    {
        while (pile.Count > 0)
        {
            var (free, lures, choice) = Look();
            if (choice < 0)
                TurnPile();
            else if (states[choice].IsFree)
            {
                Count(free, lures);
                TakeOut(choice);
            }
            else
            {
                WrongTaps++;
                states[choice].IsJudged = true;
            }
        }
    }

    /// <summary>What is in sight, and one of the blocks that seem free; -1 when none does.</summary>
    (int Free, int Lures, int Choice) Look()
    {
        var (free, lures) = (0, 0);
        var (choices, choice) = (0, -1);
        foreach (var block in open)
        {
            ref var state = ref states[block];
            if (!IsInSight(block, ref state))
                continue;
            if (state.IsFree)
                free++;
            else
                lures++;
            if ((state.IsFree || !state.IsJudged) && random.Int(++choices) == 0)
                choice = block;
        }
        return (free, lures, choice);
    }

    /// <summary>Nothing that is free or in sight stops being so while the view stays.</summary>
    bool IsInSight(int block, ref State state)
    {
        state.IsFree = state.IsFree || pile.CanLeave(block);
        var isStillHidden = state.IsHidden && (lastOut < 0 || !view.MayHide(pile, lastOut, block));
        if (state.IsSeen || isStillHidden)
            return state.IsSeen;
        state.IsSeen = view.CanTap(pile, block);
        state.IsHidden = !state.IsSeen;
        return state.IsSeen;
    }

    void Count(int free, int lures)
    {
        FreeInSight += free;
        LuresInSight += lures;
        Looks += (free + lures + 1f) / (free + 1);
        if (free <= Thin && pile.Count > End)
            ThinTaps++;
    }

    /// <summary>Turns to where most can be tapped.</summary>
    void TurnPile()
    {
        Turns++;
        var free = open.FindAll(block => states[block].IsFree);
        (view, var most) = PileView
            .AllAround.Select(side => (side, free.Count(block => side.CanTap(pile, block))))
            .MaxBy(side => side.Item2);
        foreach (var block in open)
            states[block].IsSeen = states[block].IsHidden = false;

        // Deep in a hole: a player finds the angle between these views at which it shows.
        if (most == 0)
        {
            Count(1, 0);
            TakeOut(free[0]);
        }
    }

    void TakeOut(int block)
    {
        pile.Remove(block);
        open.Remove(block);
        lastOut = block;
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var other = waiting[i];
            if (next[other] != block || (next[other] = pile.FindNext(other)) >= 0)
                continue;
            waiting.RemoveAt(i);
            open.Add(other);
        }
    }

    struct State
    {
        public bool IsFree;
        public bool IsSeen;

        /// <summary>It was looked for in vain, and stays hidden until something before it leaves.</summary>
        public bool IsHidden;

        /// <summary>The player has looked along its whole way, or has tapped it in vain.</summary>
        public bool IsJudged;
    }
}
