namespace Tormel.Game.Builder.Board;

public static class BoardObjectService
{
    /// <summary>Brings the builder's files into a form in which everything is found by its id.</summary>
    public static void RefreshConfigMap(Contexts contexts)
    {
        var objects = Configs.BrisquellBoardObject;
        contexts.brisquell.ReplaceConfigMap(
            ById(objects.BoardObjects, static item => item.Id),
            ById(objects.TileObjects, static item => item.Id),
            ById(objects.ResourceNodes, static item => item.Id),
            ById(objects.MergeConfig().Merges, static item => item.SourceId),
            ById(Configs.BrisquellLoot.Loot, static item => item.Id),
            [.. Configs.Brisquell.IapCrates.TypesThatDoNotSpawnIapCrates],
            [
                .. objects
                    .DisplayedMergeChains.SelectMany(static chain => chain.ObjectIds)
                    .Where(static id => id.Length > 0),
            ],
            objects.Evolutions.ToDictionary(static reward => reward.Level)
        );
    }

    static Dictionary<string, T> ById<T>(IReadOnlyList<T> items, Func<T, string> id)
    {
        var map = new Dictionary<string, T>(items.Count);
        foreach (var item in items)
            map[id(item)] = item;
        return map;
    }

    /// <summary>An empty map of cells for a board: objects note themselves on it when they are created.</summary>
    public static void RefreshInputMap(Contexts contexts, BoardMapData board) =>
        contexts.brisquell.ReplaceInputMap([
            .. Enumerable.Repeat(GridService.EmptyEntityId, board.Width * (board.Height + 1)),
        ]);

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
