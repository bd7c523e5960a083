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

    public static Vector2Int WorldToGrid(Vector3 position) =>
        new(
            (int)MathF.Round(position.X / GridElementSize),
            (int)MathF.Round(position.Y / GridElementSize)
        );
}
