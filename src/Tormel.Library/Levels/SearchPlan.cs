namespace Tormel.Library.Levels;

/// <summary>
/// Takes next what got free a short while ago. Played forwards such a block gets free only shortly before its turn, so
/// few are free at any time. What is taken in one go can be seen from one side, so the pile has to be turned as often as
/// the style says.
/// </summary>
sealed class SearchPlan(Peel peel, PeelingStyle style, IRandomService random)
{
    // A way that got free this many steps after its next cell misleads as much as one can.
    const float LongestLure = 12;

    // What a cell costs that the present side doesn't show, and a way in another colour than the wanted ones.
    const float Unseen = 1.5f;
    const float SpareHue = 0.3f;
    const float WrongHue = 1.5f;
    const float WrongDetail = 5;
    const float Chance = 0.5f;

    static readonly PileView[] sides =
    [
        PileView.Start,
        PileView.AllAround[2],
        PileView.AllAround[1],
        PileView.AllAround[3],
    ];

    readonly SearchStyle wish = style.Search!;

    /// <summary>The best of some cells that have a way out.</summary>
    public (Vector3Int Cell, int Way) Choose()
    {
        (Vector3Int Cell, int Way) best = default;
        var least = float.MaxValue;
        var side = FindSide();
        for (var i = 0; i < style.Choices; i++)
        {
            var cell = peel.PickAnyCell();
            var unseen = side.CanTap(peel.Left, cell) ? 0 : Unseen;
            for (var ways = peel.FreeWaysOf(cell); ways != 0; ways &= ways - 1)
            {
                var way = BitOperations.TrailingZeroCount(ways);
                var cost =
                    unseen
                    + RateMoment(cell, way)
                    + wish.Paint * RateHue(cell, way)
                    + Chance * random.Float();
                if (cost >= least)
                    continue;
                least = cost;
                best = (cell, way);
            }
        }
        return best;
    }

    /// <summary>The sides take turns, each for an equal part of the pile.</summary>
    PileView FindSide()
    {
        var part = peel.Steps * (style.Turns + 1) / (peel.Steps + peel.CellsLeft);
        return sides[part % sides.Length];
    }

    float RateMoment(Vector3Int cell, int way)
    {
        var (freed, nextCell) = peel.WhenFreed(cell, way);
        if (freed == 0 && peel.Steps < wish.FirstOpen)
            return -1;
        var waited = MathF.Max(0, peel.Steps - freed - wish.Open) / wish.Open;
        return waited - wish.Lures * MathF.Min(1, (freed - nextCell) / LongestLure);
    }

    float RateHue(Vector3Int cell, int way) =>
        (peel.WantedWaysOf(cell) >> way & 1) != 0 ? 0
        : (peel.SpareWaysOf(cell) >> way & 1) != 0 ? SpareHue
        : BitOperations.IsPow2(style.WantedWays(cell)) ? WrongDetail
        : WrongHue;
}
