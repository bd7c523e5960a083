using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>
/// A shape that is being taken apart, and what can be taken next. A way out that is free once stays free, so each
/// removal only looks at the six nearest cells around it.
/// </summary>
sealed class Peel : IPeelingOrder
{
    const int LooksForSpare = 10;

    readonly IRandomService random;
    readonly BoundsInt box;
    readonly CellLines left;
    readonly CellLines whole;
    readonly byte[] free;
    readonly byte[] wanted;
    readonly byte[] spare;
    readonly int[] takenAt;

    // Cells with a free way in a wanted direction are taken first, the others only when nothing else is left.
    readonly CellBag good;
    readonly CellBag poor;

    public Peel(Vector3Int[] cells, PeelingStyle style, IRandomService random)
    {
        this.random = random;
        box = cells.GetBounds();
        left = new(box);
        whole = new(box);
        free = new byte[left.CellCount];
        wanted = new byte[left.CellCount];
        spare = new byte[left.CellCount];
        takenAt = new int[left.CellCount];
        good = new(left);
        poor = new(left);
        foreach (var cell in cells)
        {
            left.Add(cell);
            whole.Add(cell);
            wanted[left.IndexOf(cell)] = (byte)style.WantedWays(cell);
            spare[left.IndexOf(cell)] = (byte)style.SpareWays(cell);
        }
        foreach (var cell in cells)
            for (var way = 0; way < BlockService.Directions.Length; way++)
                if (left.IsWayFree(cell, way))
                    Open(cell, way);
        CellsLeft = cells.Length;
    }

    public int CellsLeft { get; private set; }

    /// <summary>Blocks taken so far.</summary>
    public int Steps { get; private set; }

    public CellLines Left => left;

    public CellLines CreateEmptyLines() => new(box);

    public Vector3Int? PickCell()
    {
        if (good.Count > 0)
            return good.Pick(random);
        var cell = poor.Pick(random);
        for (var i = 0; i < LooksForSpare && SpareWaysOf(cell) == 0; i++)
            cell = poor.Pick(random);
        return cell;
    }

    public Vector3Int PickAnyCell() =>
        (random.Int(good.Count + poor.Count) < good.Count ? good : poor).Pick(random);

    /// <summary>The free ways of a cell: the wanted ones, or else the spare ones, or else any.</summary>
    public int WaysOf(Vector3Int cell) =>
        WantedWaysOf(cell) is > 0 and var wanted ? wanted
        : SpareWaysOf(cell) is > 0 and var others ? others
        : FreeWaysOf(cell);

    public int FreeWaysOf(Vector3Int cell) => free[left.IndexOf(cell)];

    public int WantedWaysOf(Vector3Int cell) =>
        left.IndexOf(cell) is var index ? free[index] & wanted[index] : 0;

    public int SpareWaysOf(Vector3Int cell) =>
        left.IndexOf(cell) is var index ? free[index] & spare[index] : 0;

    /// <summary>How many cells lie on the way in the finished level: those that were taken before.</summary>
    public int CountCrossed(Vector3Int cell, int way) => whole.CountAhead(cell, way);

    /// <summary>
    /// The steps at which the last cell on a free way and the one next to the block were taken; 0 where there was none.
    /// </summary>
    public (int Way, int NextCell) WhenFreed(Vector3Int cell, int way)
    {
        var step = BlockService.Directions[way];
        var next = cell + step;
        var nextCell = whole.IsInBox(next) ? takenAt[whole.IndexOf(next)] : 0;
        var last = 0;
        for (; whole.IsInBox(next); next += step)
            last = Math.Max(last, takenAt[whole.IndexOf(next)]);
        return (last, nextCell);
    }

    /// <summary>Whether the block's cells are there and can leave together.</summary>
    public bool CanTake(BlockData block, int way)
    {
        var cells = BlockService.GetWorldVolume(block).ToArray();
        if (!cells.All(left.Contains) || !GapOf(block).All(left.Contains))
            return false;
        foreach (var cell in cells)
            left.Remove(cell);
        var canLeave = cells.All(cell => left.IsWayFree(cell, way));
        foreach (var cell in cells)
            left.Add(cell);
        return canLeave;
    }

    public void Take(BlockData block)
    {
        Steps++;
        foreach (var cell in GapOf(block))
            Remove(cell);
        foreach (var cell in BlockService.GetWorldVolume(block))
            Remove(cell);
    }

    /// <summary>The bar of a linked block shows best with nothing in it, so these cells stay empty.</summary>
    static IEnumerable<Vector3Int> GapOf(BlockData block)
    {
        if (!block.BlockType.IsLinkedBlock())
            yield break;
        var ends = BlockService.GetWorldVolume(block).ToArray();
        var step = (ends[1] - ends[0]).Sign();
        for (var cell = ends[0] + step; cell != ends[1]; cell += step)
            yield return cell;
    }

    void Remove(Vector3Int cell)
    {
        left.Remove(cell);
        good.Remove(cell);
        poor.Remove(cell);
        takenAt[left.IndexOf(cell)] = Steps;
        CellsLeft--;
        for (var way = 0; way < BlockService.Directions.Length; way++)
        {
            var distance = left.DistanceAhead(cell, way ^ 1);
            if (distance == BlockService.MoveOutThreshold)
                continue;
            var next = cell + BlockService.Directions[way ^ 1] * distance;
            if (left.IsWayFree(next, way))
                Open(next, way);
        }
    }

    void Open(Vector3Int cell, int way)
    {
        var index = left.IndexOf(cell);
        free[index] |= (byte)(1 << way);
        if ((free[index] & wanted[index]) == 0)
            poor.Add(cell);
        else
        {
            poor.Remove(cell);
            good.Add(cell);
        }
    }
}
