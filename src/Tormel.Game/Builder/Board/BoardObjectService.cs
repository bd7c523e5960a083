namespace Tormel.Game.Builder.Board;

public static partial class BoardObjectService
{
    /// <summary>Notes the object on all cells that it covers; off the board it is noted nowhere.</summary>
    public static void AddBoardEntity(
        BrisquellContext context,
        BrisquellEntity entity,
        Vector2Int position
    ) => Fill(context, entity, position, entity.entityId.Value);

    public static void RemoveBoardEntity(
        BrisquellContext context,
        BrisquellEntity entity,
        Vector2Int position
    ) => Fill(context, entity, position, GridService.EmptyEntityId);

    /// <summary>The object has moved here from its old position.</summary>
    public static void UpdateBoardEntity(
        BrisquellContext context,
        BrisquellEntity entity,
        Vector2Int oldPosition
    )
    {
        RemoveBoardEntity(context, entity, oldPosition);
        AddBoardEntity(context, entity, entity.boardPosition.Value);
    }

    static void Fill(BrisquellContext context, BrisquellEntity entity, Vector2Int cell, int id)
    {
        var size = context.configMap.BoardObjectConfigs[entity.objectId.Value].Size;
        if (!GridService.IsLegalGridArea(context, cell.X, cell.Y, size.X, size.Y))
            return;
        for (var x = cell.X; x < cell.X + size.X; x++)
        for (var y = cell.Y; y < cell.Y + size.Y; y++)
            context.inputMap.Value[GridService.MapIndex(context, x, y)] = id;
    }
}
