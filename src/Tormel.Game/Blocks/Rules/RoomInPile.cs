using Tormel.Game.Blocks.Layers;

namespace Tormel.Game.Blocks.Rules;

/// <summary>Finds a place in the pile for something that isn't a block: beside blocks, and in no block's way.</summary>
static class RoomInPile
{
    /// <summary>Cells of a block's way out that stay free.</summary>
    const int FreeWay = 9;

    /// <summary>
    /// The free cell farthest from the middle. Where there is none, a plain block that stands in nobody's way makes room; the
    /// last thing to try are cells around the pile.
    /// </summary>
    public static Vector3Int? Find(GameContext game)
    {
        var blocks = game.GetGroup(BlockService.BlockMatcher).GetEntities();
        if (blocks.Length == 0)
            return null;
        var ways = new HashSet<Vector3Int>();
        foreach (var block in blocks)
            ways.UnionWith(BlockService.GetWorldVolume(block).Concat(WayOf(block)));
        return FindFreeCell(blocks, ways)
            ?? TakePlaceOfBlock(blocks)
            ?? FindFreeCell(blocks, ways, margin: 1);
    }

    /// <summary>
    /// The same in one layer of the endless pile. A layer is full at first, so a block makes room there, even one that others
    /// pass.
    /// </summary>
    public static Vector3Int FindInLayer(GameEntity[] blocks, Vector3Int size)
    {
        var taken = blocks
            .SelectMany(static block => BlockService.GetWorldVolume(block).Concat(WayOf(block)))
            .ToHashSet();
        var free = PileLayers.Cells(size).FindAll(cell => !taken.Contains(cell));
        if (free.Count > 0)
            return RandomService.Game.Element(free);
        if (TakePlaceOfBlock(blocks) is { } cell)
            return cell;
        var chosen = RandomService.Game.Element(blocks);
        chosen.isDestroyed = true;
        return chosen.orientation.Position;
    }

    static Vector3Int? FindFreeCell(GameEntity[] blocks, HashSet<Vector3Int> ways, int margin = 0)
    {
        var cells = blocks.SelectMany(BlockService.GetWorldVolume).ToArray();
        var min = new Vector3Int(
            cells.Min(static c => c.X),
            cells.Min(static c => c.Y),
            cells.Min(static c => c.Z)
        );
        var max = new Vector3Int(
            cells.Max(static c => c.X),
            cells.Max(static c => c.Y),
            cells.Max(static c => c.Z)
        );
        var middle = ((Vector3)min + (Vector3)max) / 2;
        var places = blocks.Select(static block => block.orientation.Position).ToHashSet();
        return CellsBetween(min - Vector3Int.One * margin, max + Vector3Int.One * (2 * margin))
            .Where(cell =>
                !ways.Contains(cell)
                && BlockService.Directions.Any(side => places.Contains(cell + side))
            )
            .OrderByDescending(cell => Vector3.DistanceSquared(cell, middle))
            .Select(static cell => (Vector3Int?)cell)
            .FirstOrDefault();
    }

    static IEnumerable<Vector3Int> CellsBetween(Vector3Int min, Vector3Int max)
    {
        for (var x = min.X; x < max.X; x++)
        for (var y = min.Y; y < max.Y; y++)
        for (var z = min.Z; z < max.Z; z++)
            yield return new(x, y, z);
    }

    static Vector3Int? TakePlaceOfBlock(GameEntity[] blocks)
    {
        var ways = blocks.SelectMany(WayOf).ToHashSet();
        var free = Array.FindAll(blocks, block =>
            BlockRoles.IsPlain(block) && !ways.Contains(block.orientation.Position)
        );
        // The last block must leave by a tap, or the level would never end.
        if (free.Length == 0 || blocks.Length < 2)
            return null;
        var chosen = RandomService.Game.Element(free);
        chosen.isDestroyed = true;
        return chosen.orientation.Position;
    }

    static IEnumerable<Vector3Int> WayOf(GameEntity block)
    {
        var direction = block.hasMoveDirection
            ? BlockService.GetWorldMoveDirection(block)
            : Vector3Int.Zero;
        if (direction == Vector3Int.Zero)
            return [];
        var own = BlockService.GetWorldVolume(block).ToArray();
        return Enumerable
            .Range(1, FreeWay)
            .SelectMany(step => own.Select(cell => cell + direction * step))
            .Except(own);
    }
}
