namespace Tormel.Game.Builder.Board;

/// <summary>
/// Knows the cells of the loaded board: column and row from the lower left, with the row of waiting crates below row 0.
/// </summary>
public static partial class GridService
{
    /// <summary>Crates wait under the board, in a row of their own.</summary>
    public const int CrateRow = -1;

    /// <summary>Stands in the map of cells where there is no object.</summary>
    public const int EmptyEntityId = -1;

    /// <summary>A cell is so wide and high in the builder's world, whose origin is the middle of the first one.</summary>
    public const float GridElementSize = 5.12f;

    static readonly Vector2Int nowhere = new(-1, -1);

    /// <summary>The area lies on the board or in the crate row.</summary>
    public static bool IsLegalGridArea(BrisquellContext game, int x, int y, int w, int h) =>
        x >= 0
        && y >= CrateRow
        && x + w <= game.loadedBoard.Value.Width
        && y + h <= game.loadedBoard.Value.Height;

    /// <summary>The area lies on the board itself.</summary>
    public static bool IsInteractableGridArea(BrisquellContext game, int x, int y, int w, int h) =>
        y >= 0 && IsLegalGridArea(game, x, y, w, h);

    /// <summary>The place of a cell in the map, whose first row is the crate row.</summary>
    public static int MapIndex(BrisquellContext game, int x, int y) =>
        (y - CrateRow) * game.loadedBoard.Value.Width + x;

    public static bool IsBoardPositionEmpty(BrisquellContext game, int x, int y) =>
        game.inputMap.Value[MapIndex(game, x, y)] == EmptyEntityId;

    /// <summary>The object that covers a cell.</summary>
    public static BrisquellEntity? GetEntityForBoardPosition(BrisquellContext game, int x, int y) =>
        game.inputMap.Value[MapIndex(game, x, y)] is var id && id != EmptyEntityId
            ? game.GetEntityWithEntityId(id)
            : null;

    public static bool IsTile(BrisquellContext game, int x, int y) =>
        game.GetEntityWithTilePosition(new(x, y)) != null;

    /// <summary>Open water: a platform makes land of it.</summary>
    public static bool IsTileWater(BrisquellContext game, int x, int y) =>
        game.GetEntityWithTilePosition(new(x, y)) is { isWater: true, hasPlatform: false };

    public static bool IsBoardPositionLocked(BrisquellContext game, Vector2Int cell) =>
        game.lockedAreaMap.Value.Contains(cell);

    public static bool IsBoardPositionVine(BrisquellContext game, Vector2Int cell) =>
        game.vineAreaMap.Value.Contains(cell);

    /// <summary>Something can stand on the cell, whether or not something does.</summary>
    public static bool IsTileAvailable(BrisquellContext game, int x, int y) =>
        y != CrateRow
        && !IsBoardPositionLocked(game, new(x, y))
        && !IsBoardPositionVine(game, new(x, y))
        && IsTile(game, x, y)
        && !IsTileWater(game, x, y);

    public static bool IsTileEmpty(BrisquellContext game, int x, int y) =>
        IsBoardPositionEmpty(game, x, y) && IsTileAvailable(game, x, y);

    public static bool IsAreaEmptyAndUnlocked(BrisquellContext game, int x, int y, int w, int h)
    {
        for (var column = x; column < x + w; column++)
        for (var row = y; row < y + h; row++)
            if (!IsTileEmpty(game, column, row))
                return false;
        return true;
    }

    public static bool IsAnyTileEmpty(BrisquellContext game)
    {
        var board = game.loadedBoard.Value;
        for (var x = 0; x < board.Width; x++)
        for (var y = 0; y < board.Height; y++)
            if (IsTileEmpty(game, x, y))
                return true;
        return false;
    }

    public static int GetEmptyTilesCount(BrisquellContext game)
    {
        var board = game.loadedBoard.Value;
        var count = 0;
        for (var x = 0; x < board.Width; x++)
        for (var y = 0; y < board.Height; y++)
            if (IsTileEmpty(game, x, y))
                count++;
        return count;
    }

    /// <summary>A special crate needs some free cells around it.</summary>
    public static bool IsEnoughTilesEmptyForPremiumUnlockable(BrisquellContext game, int minimum) =>
        GetEmptyTilesCount(game) >= minimum;

    /// <summary>How full the open rows are, from the lowest one up.</summary>
    public static void GetTileDistribution(
        BrisquellContext game,
        out int emptyTiles,
        out int totalTiles
    )
    {
        emptyTiles = totalTiles = 0;
        var board = game.loadedBoard.Value;
        for (var y = 0; y < board.Height; y++)
        {
            var before = totalTiles;
            for (var x = 0; x < board.Width; x++)
            {
                if (IsBoardPositionLocked(game, new(x, y)))
                    continue;
                totalTiles++;
                if (game.GetEntityWithBoardPosition(new(x, y)) == null)
                    emptyTiles++;
            }
            if (totalTiles == before)
                return;
        }
    }

    public static bool CanBoardObjectEvolve(BrisquellContext game, BrisquellEntity boardObject) =>
        game.configMap.MergeConfigs.ContainsKey(boardObject.objectId.Value);

    public static bool IsBoardObjectAtMaxStacks(
        BrisquellContext game,
        BrisquellEntity boardObject
    ) =>
        boardObject.stackSize.Value
        >= game.configMap.MergeConfigs[boardObject.objectId.Value].StackAmount;
}
