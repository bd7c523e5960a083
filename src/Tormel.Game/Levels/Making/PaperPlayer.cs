using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Levels.Making;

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
    readonly List<int> left;
    readonly State[] states;
    PileView view = PileView.Start;
    int lastOut = -1;

    /// <param name="overlooks">How often a block far ahead isn't seen, from 0 to 1.</param>
    public PaperPlayer(IReadOnlyList<BlockData> blocks, float overlooks, int seed)
    {
        pile = new(blocks);
        random = new(seed);
        left = [.. Enumerable.Range(0, blocks.Count)];
        states = new State[blocks.Count];
        foreach (ref var state in states.AsSpan())
            state.IsJudged = !random.Bool(overlooks);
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
        while (left.Count > 0)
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
        foreach (var block in left)
        {
            ref var state = ref states[block];
            if (!SeemsFree(block, ref state))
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
    bool SeemsFree(int block, ref State state)
    {
        if (!(state.IsNextFree |= state.IsNextFree || pile.IsNextFree(block)))
            return false;
        state.IsFree |= state.IsFree || pile.CanLeave(block);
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
        if (free <= Thin && left.Count > End)
            ThinTaps++;
    }

    /// <summary>Turns to where most can be tapped.</summary>
    void TurnPile()
    {
        Turns++;
        var free = left.FindAll(block => states[block].IsFree);
        (view, var most) = PileView
            .AllAround.Select(side => (side, free.Count(block => side.CanTap(pile, block))))
            .MaxBy(side => side.Item2);
        foreach (var block in left)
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
        left.Remove(block);
        lastOut = block;
    }

    struct State
    {
        public bool IsNextFree;
        public bool IsFree;
        public bool IsSeen;

        /// <summary>It was looked for in vain, and stays hidden until something before it leaves.</summary>
        public bool IsHidden;

        /// <summary>The player has looked along its whole way, or has tapped it in vain.</summary>
        public bool IsJudged;
    }
}
