namespace Tormel.Game.Builder.Board;

/// <summary>Knows the cells of the loaded board.</summary>
public static partial class GridService
{
    /// <summary>The row below the board where crates wait.</summary>
    public const int CrateRow = -1;

    /// <summary>Stands in the map of cells where there is no object.</summary>
    public const int EmptyEntityId = -1;

    /// <summary>The area lies on the board or in the crate row.</summary>
    public static bool IsLegalGridArea(BrisquellContext game, int x, int y, int w, int h) =>
        x >= 0
        && y >= CrateRow
        && x + w <= game.loadedBoard.Value.Width
        && y + h <= game.loadedBoard.Value.Height;

    /// <summary>The place of a cell in the map, whose first row is the crate row.</summary>
    public static int MapIndex(BrisquellContext game, int x, int y) =>
        (y - CrateRow) * game.loadedBoard.Value.Width + x;
}
