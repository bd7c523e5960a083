using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>
/// Takes a pile apart from its front, then from behind, then from its front again. What is left for a later side
/// has something of that side in its way or is out of sight, so the pile has to be turned to go on.
/// </summary>
sealed class TurnPlan(Peel peel, int turns, IRandomService random) : IPeelingOrder
{
    const int Looks = 60;

    // With more holes in its front a pile shows too much of its back.
    const float LeastFirstShare = 0.1f;
    const float MostFirstShare = 0.45f;

    static readonly PileView[] sides = [PileView.Start, new(new(-1, 0.70f, 0.72f))];

    readonly int cellCount = peel.CellsLeft;
    readonly CellLines[] takenFrom =
    [
        .. Enumerable.Range(0, turns + 1).Select(_ => peel.CreateEmptyLines()),
    ];
    readonly float firstShare =
        LeastFirstShare + random.Float() * (MostFirstShare - LeastFirstShare);
    int part;
    bool takesLeftovers;

    public Vector3Int? PickCell()
    {
        while (!takesLeftovers)
        {
            if (Find() is { } cell)
                return cell;
            if (part < turns)
                part++;
            else
                takesLeftovers = true;
        }
        return Find();
    }

    public int WaysOf(Vector3Int cell) =>
        FindWays(cell, peel.WantedWaysOf(cell)) is > 0 and var wanted
            ? wanted
            : FindWays(cell, peel.SpareWaysOf(cell));

    int FindWays(Vector3Int cell, int ways)
    {
        return ways == 0 ? 0
            : takesLeftovers ? Keep(ways, way => Waits(cell, way, from: 1))
            : !CanSee(part, cell) ? 0
            : part == 0 ? ways
            : CanSee(part - 1, cell) ? Keep(ways, way => Waits(cell, way, from: part))
            : Keep(ways, way => part == 1 || Waits(cell, way, from: part - 1));
    }

    public void Take(BlockData block)
    {
        foreach (var cell in BlockService.GetWorldVolume(block))
            takenFrom[part].Add(cell);
        takesLeftovers = false;
        if (part < turns && peel.CellsLeft < cellCount * (1 - firstShare) * (turns - part) / turns)
            part++;
    }

    Vector3Int? Find()
    {
        Vector3Int? spare = null;
        for (var i = 0; i < Looks; i++)
        {
            var cell = peel.PickAnyCell();
            if (FindWays(cell, peel.WantedWaysOf(cell)) != 0)
                return cell;
            if (spare == null && FindWays(cell, peel.SpareWaysOf(cell)) != 0)
                spare = cell;
        }
        return spare;
    }

    /// <summary>Whether something that is taken from a certain side on has to leave first.</summary>
    bool Waits(Vector3Int cell, int way, int from)
    {
        for (var i = from; i <= part; i++)
            if (takenFrom[i].CountAhead(cell, way) > 0)
                return true;
        return false;
    }

    static int Keep(int ways, Func<int, bool> isGood)
    {
        var kept = 0;
        for (; ways != 0; ways &= ways - 1)
            if (isGood(BitOperations.TrailingZeroCount(ways)))
                kept |= ways & -ways;
        return kept;
    }

    bool CanSee(int side, Vector3Int cell) => sides[side & 1].CanTap(peel.Left, cell);
}
