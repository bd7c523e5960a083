/*
 * Creates the entities for objects, locked areas, vines and the crate button, either fresh from
 * the board's data or from a save. The variants for saves go through the same creation and then
 * replace what has changed in play. Locked areas and vines also note their cells in maps on the
 * context, which the other half of the class has to set up beforehand.
 */
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Saving;
using Tormel.Game.Builder.Vines;

namespace Tormel.Game.Builder.Board;

// Single things on the board.
public static partial class BoardGenerator
{
    const float Cell = GridService.GridElementSize;

    public static BrisquellEntity? CreateBoardObject(
        Contexts contexts,
        string objectId,
        Vector2Int position
    ) => CreateBoardObject(contexts, new(objectId, position));

    /// <summary>Null when there is no such thing, or when another one stands on its cell.</summary>
    public static BrisquellEntity? CreateBoardObject(Contexts contexts, PlacedObject boardObject)
    {
        var builder = contexts.brisquell;
        var map = builder.configMap;
        if (
            !map.BoardObjectConfigs.TryGetValue(boardObject.ObjectId, out var config)
            || builder.GetEntityWithBoardPosition(boardObject.Position) != null
        )
            return null;
        // Nothing is created until both checks have passed, so a refused object leaves no
        // half-made entity behind.
        var entity = builder.CreateEntity();
        entity.AddObjectId(config.Id);
        entity.isDraggable = config.IsDraggable;
        entity.isDeletable = config.CanDelete;
        if (map.TryGetLootOf(config.Id, out var loot))
        {
            entity.AddLootData(loot.GetLoot());
            entity.AddLootIndex(0);
        }
        // Comes after the loot, because the size is taken from it: loot of 5 entries makes a stack
        // of 5, and a thing without loot a stack of 1.
        entity.AddStackSize(entity.hasLootData ? entity.lootData.Value.Length : 1);
        entity.AddBrisquellPosition3(
            GridService.GridToWorldWithElevation(builder, boardObject.Position)
        );
        entity.AddBoardPositionWithMap(builder, boardObject.Position);
        return entity;
    }

    static void CreateBoardObjectFromSave(Contexts contexts, SavedBoardObjectData saved)
    {
        if (CreateBoardObject(contexts, saved.ObjectId, saved.Position) is not { } entity)
            return;
        // Replaces instead of adding, as the creation above has already given a stack size and
        // perhaps fresh loot. When the save holds no loot, that fresh loot stays.
        entity.ReplaceStackSize(saved.StackSize);
        if (saved.Loot == null)
            return;
        entity.ReplaceLootData(saved.Loot);
        entity.ReplaceLootIndex(saved.LootIndex);
    }

    static void CreateLockedAreaObject(Contexts contexts, LockedAreaData area)
    {
        var (x, y) = (area.Position.X, area.Position.Y);
        var (width, height) = (area.Size.X, area.Size.Y);
        var button = AreaOf(area.Position, area.Size);
        var entity = contexts.brisquell.CreateEntity();
        entity.AddVisualAsset(area.ObjectId);
        entity.AddBrisquellPosition3(new(button.Center, 0));
        entity.AddBoardButton(button);
        entity.AddLockedArea(area.UnlockLevel, new(x, y, width, height));
        // An area at (3, 2) of size 2 by 1 notes the cells (3, 2) and (4, 2). The cells are added
        // to the map in place, which triggers no reactive system; End does that once for the whole
        // board.
        for (var column = x; column < x + width; column++)
        for (var row = y; row < y + height; row++)
            contexts.brisquell.lockedAreaMap.Value.Add(new(column, row));
    }

    static BrisquellEntity CreateVineAreaObject(Contexts contexts, VineAreaData vine)
    {
        var entity = contexts.brisquell.CreateEntity();
        entity.AddVisualAsset(vine.AssetPath);
        entity.AddBrisquellPosition3(GridService.GridToWorld(vine.Position));
        // The hit points are given twice, as the full and the current value, so a new vine is
        // undamaged.
        entity.AddVineArea(vine.Position, vine.HitPoint, vine.HitPoint);
        entity.AddBoardButton(AreaOf(vine.Position, Vector2Int.One));
        contexts.brisquell.vineAreaMap.Value.Add(vine.Position);
        return entity;
    }

    /// <summary>Vines that the board doesn't have any more are gone.</summary>
    static void CreateVineAreaObjectFromSave(Contexts contexts, SavedVineAreaData saved)
    {
        // Returns before the cell is noted, so it doesn't count as overgrown.
        if (saved.AssetPath.Length == 0)
            return;
        // A vine saved with 2 of 5 hit points is first made with 5 of 5, then set to 2 of 5.
        CreateVineAreaObject(contexts, new(saved.AssetPath, saved.Position, saved.HitPoint))
            .ReplaceVineArea(saved.Position, saved.HitPoint, saved.CurrentHitPoint);
    }

    /// <summary>
    /// Cells are centred on their grid point, hence the half cell: cell (2, 3) of size 1 by 1
    /// reaches from 1.5 to 2.5 cells across and from 2.5 to 3.5 up. For larger areas the cell is
    /// the corner with the smallest coordinates.
    /// </summary>
    static Rect AreaOf(Vector2Int cell, Vector2Int size) =>
        new((cell.X - 0.5f) * Cell, (cell.Y - 0.5f) * Cell, size.X * Cell, size.Y * Cell);

    /// <summary>There is one crate button. On the board of an event it costs stamina instead of coins.</summary>
    static void CreateSpawnButtonObject(Contexts contexts)
    {
        var builder = contexts.brisquell;
        // The button is looked up first because DestroyCurrentBoard doesn't search for it; a
        // second one would break the lookup of a single entity.
        if (!builder.GetGroup(BrisquellMatcher.SpawnButton).TryGetSingleEntity(out var button))
        {
            button = builder.CreateEntity();
            button.isSpawnButton = true;
        }
        // Set again for each board, so a reused button doesn't keep the price of the last one. The
        // loadedBoard component must already describe the new board.
        if (builder.loadedBoard.IsEvent)
            button.ReplaceActivationCost(
                BrisquellCurrencyType.Stamina,
                Configs.Brisquell.StaminaPerSpawn
            );
        else
            button.ReplaceActivationCost(
                BrisquellCurrencyType.SoftCurrency,
                Configs.Brisquell.SoftCurrencyPerSpawn
            );
    }
}
