using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

public static class LevelGeneratorUtils
{
    /// <summary>The cells of a box, or only its shell. The upper edges of the box lie outside.</summary>
    public static List<Vector3Int> GetPositionsWithinBounds(Bounds bounds, bool filled)
    {
        var min = TormelUtil.RoundToInt(bounds.Min);
        var max = TormelUtil.RoundToInt(bounds.Max);
        var cells = new List<Vector3Int>();
        for (var x = min.X; x < max.X; x++)
        for (var y = min.Y; y < max.Y; y++)
        for (var z = min.Z; z < max.Z; z++)
            cells.Add(new(x, y, z));
        return filled ? cells : GetShell(cells);
    }

    /// <summary>The cells without those that others close in on all six sides.</summary>
    public static List<Vector3Int> GetShell(IReadOnlyCollection<Vector3Int> cells)
    {
        var all = cells.ToHashSet();
        return
        [
            .. cells.Where(cell => BlockService.Directions.Any(side => !all.Contains(cell + side))),
        ];
    }
}
