using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Solving;

/// <summary>A level on paper: blocks leave it under the same rules as in the game, without entities.</summary>
public sealed class Pile
{
    readonly BlockData[] blocks;
    readonly Vector3Int[][] volumes;
    readonly int[] ways;
    readonly CellLines cells;

    // By cell, the number of the block that stands there; only read where a cell is taken.
    readonly int[] owners;

    public Pile(IReadOnlyList<BlockData> blocks)
    {
        this.blocks = [.. blocks];
        volumes = Array.ConvertAll(this.blocks, block =>
            BlockService.GetWorldVolume(block).ToArray()
        );
        ways = Array.ConvertAll(this.blocks, GetWay);
        cells = new CellLines(volumes.SelectMany(volume => volume).GetBounds());
        owners = new int[cells.CellCount];
        for (var i = 0; i < volumes.Length; i++)
            Place(i);
        Count = volumes.Length;
    }

    /// <summary>Blocks that are still there.</summary>
    public int Count { get; private set; }

    /// <summary>Whether two blocks stand in one cell: such a level can't be played.</summary>
    public bool Overlaps { get; private set; }

    /// <summary>The index of the block's way out in <see cref="BlockService.Directions"/>, or -1.</summary>
    public int WayOf(int block) => ways[block];

    public ReadOnlySpan<Vector3Int> CellsOf(int block) => volumes[block];

    public CellLines Cells => cells;

    public bool CanLeave(int block) =>
        blocks[block].BlockType switch
        {
            BlockType.CoinBlock1x1 or BlockType.GoldenBlock1x1 or BlockType.TokenBlock1x1 => true,
            BlockType.TrappedCharacterBlock1x1 => StandsAlone(volumes[block][0]),
            _ => ways[block] >= 0 && IsWayFree(block),
        };

    /// <summary>A block that stands right in front of the given one, on its way out, or -1.</summary>
    public int FindNext(int block)
    {
        if (ways[block] < 0)
            return -1;
        foreach (var cell in volumes[block])
        {
            var next = cell + BlockService.Directions[ways[block]];
            if (cells.Contains(next) && owners[cells.IndexOf(next)] is var owner && owner != block)
                return owner;
        }
        return -1;
    }

    /// <summary>The blocks that have to leave before the given one can, nearest first.</summary>
    public IReadOnlyList<int> FindAhead(int block)
    {
        var ahead = new List<int>();
        if (ways[block] < 0)
            return ahead;
        var step = BlockService.Directions[ways[block]];
        for (var distance = 1; distance < BlockService.MoveOutThreshold; distance++)
            foreach (var cell in volumes[block])
            {
                var next = cell + step * distance;
                if (!cells.Contains(next))
                    continue;
                var owner = owners[cells.IndexOf(next)];
                if (owner != block && !ahead.Contains(owner))
                    ahead.Add(owner);
            }
        return ahead;
    }

    public void Remove(int block)
    {
        foreach (var cell in volumes[block])
            cells.Remove(cell);
        Count--;
    }

    /// <summary>Adds the blocks that had the removed one in their way and can leave now.</summary>
    public void CollectFreedBy(int removed, ICollection<int> freed)
    {
        foreach (var cell in volumes[removed])
        {
            for (var direction = 0; direction < BlockService.Directions.Length; direction++)
            {
                var distance = cells.DistanceAhead(cell, direction);
                if (distance == BlockService.MoveOutThreshold)
                    continue;
                var next = owners[
                    cells.IndexOf(cell + BlockService.Directions[direction] * distance)
                ];
                if ((ways[next] == (direction ^ 1) || ways[next] < 0) && CanLeave(next))
                    freed.Add(next);
            }
        }
    }

    static int GetWay(BlockData block) =>
        Array.IndexOf(BlockService.Directions, BlockService.GetWorldMoveDirection(block));

    void Place(int block)
    {
        foreach (var cell in volumes[block])
        {
            Overlaps |= cells.Contains(cell);
            cells.Add(cell);
            owners[cells.IndexOf(cell)] = block;
        }
    }

    bool IsWayFree(int block)
    {
        var volume = volumes[block];
        if (volume.Length == 1)
            return cells.IsWayFree(volume[0], ways[block]);

        // A long block isn't in its own way.
        foreach (var cell in volume)
            cells.Remove(cell);
        var free = true;
        foreach (var cell in volume)
            free &= cells.IsWayFree(cell, ways[block]);
        foreach (var cell in volume)
            cells.Add(cell);
        return free;
    }

    bool StandsAlone(Vector3Int cell)
    {
        foreach (var direction in BlockService.Directions)
            if (cells.Contains(cell + direction))
                return false;
        return true;
    }
}
