namespace Tormel.Game.Builder.Board;

// From cells to places in the builder's world and back.
public static partial class GridService
{
    public static Vector3 GridToWorld(Vector2Int cell) => GridToWorld((Vector2)cell);

    public static Vector3 GridToWorld(Vector2 point) => new(point * GridElementSize, 0);

    /// <summary>Where something on the cell stands: raised tiles lift it.</summary>
    public static Vector3 GridToWorldWithElevation(BrisquellContext game, Vector2Int cell) =>
        GridToWorld(cell) + new Vector3(0, ElevationOffsetForTile(game, cell), 0);

    public static float ElevationOffsetForTile(BrisquellContext game, Vector2Int cell) =>
        game.GetEntityWithTilePosition(cell) is { hasElevated: true } tile
            ? tile.elevated.Offset
            : 0;

    public static int ElevationLevelForTile(BrisquellContext game, Vector2Int cell) =>
        game.GetEntityWithTilePosition(cell) is { hasElevated: true } tile
            ? tile.elevated.Level
            : 0;

    public static bool IsSameElevation(BrisquellContext game, int x, int y, int w, int h)
    {
        var level = ElevationLevelForTile(game, new(x, y));
        for (var column = x; column < x + w; column++)
        for (var row = y; row < y + h; row++)
            if (ElevationLevelForTile(game, new(column, row)) != level)
                return false;
        return true;
    }

    /// <summary>
    /// The cell that the player sees at a place. Raised tiles are drawn over the row behind them, so that what looks like one
    /// cell can be another.
    /// </summary>
    public static Vector2Int CellSeenAt(BrisquellContext game, Vector3 place)
    {
        var flat = WorldToGrid(place);
        // Clouds lie over everything.
        if (IsBoardPositionLocked(game, flat))
            return flat;
        for (var row = 0; row < flat.Y; row++)
        {
            var top = (row + 0.5f) * GridElementSize;
            if (top + ElevationOffsetForTile(game, new(flat.X, row)) > place.Y)
                return new(flat.X, row);
        }
        return flat;
    }

    static Vector2Int WorldToGrid(Vector3 position) =>
        new(
            (int)MathF.Round(position.X / GridElementSize),
            (int)MathF.Round(position.Y / GridElementSize)
        );
}
