/*
 * Builds a board in three stages: Begin sets empty maps of closed cells and lays the tiles, then
 * the areas, vines and objects are created, and End sets up the crate button and announces the
 * finished map. Both ways of creating a board share the first and last stage and differ in where
 * the things between come from. DestroyCurrentBoard takes off the maps and marks the parts, and
 * belongs before the next board is begun.
 */
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Board;

/// <summary>Makes a board of its files and of what was saved, and clears it away again.</summary>
public static partial class BoardGenerator
{
    /// <summary>A board that nobody has played on.</summary>
    public static void CreateBoard(Contexts contexts, BoardMapData mapData)
    {
        Begin(contexts, mapData);
        foreach (var area in mapData.LockedAreas)
            CreateLockedAreaObject(contexts, area);
        foreach (var vine in mapData.VineAreas)
            CreateVineAreaObject(contexts, vine);
        foreach (var thing in mapData.BoardObjects)
            CreateBoardObject(contexts, thing);
        End(contexts);
    }

    /// <summary>A board as it was left; its ground is always that of the files.</summary>
    public static void CreateBoardFromSave(
        Contexts contexts,
        SavedBoardMapData saved,
        BoardMapData mapData
    )
    {
        Begin(contexts, mapData);
        // The areas come from the save alone, so clouds that were opened don't return from the
        // board's files.
        foreach (var area in saved.LockedAreas)
            CreateLockedAreaObject(
                contexts,
                new(area.ObjectId, area.UnlockLevel, area.Position, area.Size)
            );
        foreach (var vine in saved.VineAreas)
            CreateVineAreaObjectFromSave(contexts, vine);
        foreach (var thing in saved.BoardObjects.Where(static thing => thing.ObjectId != null))
            CreateBoardObjectFromSave(contexts, thing);
        // Crate data is attached to objects found by their position, so this has to follow the
        // creation of the objects. Where no object stands, the entry is passed over.
        foreach (var crate in saved.IapCrates)
            contexts
                .brisquell.GetEntityWithBoardPosition(crate.Position)
                ?.ReplaceIapCrate(crate.Value);
        foreach (var crate in saved.RvCrates)
            contexts
                .brisquell.GetEntityWithBoardPosition(crate.Position)
                ?.ReplacePremiumCrate(crate.Value);
        End(contexts);
    }

    /// <summary>
    /// Needs a board that was begun, as it removes the two maps that Begin sets.
    /// </summary>
    public static void DestroyCurrentBoard(Contexts contexts)
    {
        var builder = contexts.brisquell;
        builder.RemoveLockedAreaMap();
        builder.RemoveVineAreaMap();
        // Parts are only marked here, not removed, so groups that must leave them out have to
        // exclude Destroyed.
        foreach (
            var part in builder.GetGroup(
                BrisquellMatcher.AnyOf(
                    BrisquellMatcher.LockedArea,
                    BrisquellMatcher.BoardPosition,
                    BrisquellMatcher.VineArea,
                    BrisquellMatcher.Tile
                )
            )
        )
            part.isDestroyed = true;
    }

    /// <summary>
    /// Comes before areas and vines, which add their cells to these maps.
    /// </summary>
    static void Begin(Contexts contexts, BoardMapData mapData)
    {
        contexts.brisquell.SetLockedAreaMap([]);
        contexts.brisquell.SetVineAreaMap([]);
        CreateTiles(contexts, mapData);
    }

    /// <summary>Tells everybody what is closed, now that it is known.</summary>
    static void End(Contexts contexts)
    {
        CreateSpawnButtonObject(contexts);
        // Puts the same map back on purpose: the replacement is what triggers systems that wait
        // for LockedAreaMap, such as the one that picks the visible cloud levels. Earlier it would
        // show them an unfinished map.
        contexts.brisquell.ReplaceLockedAreaMap(contexts.brisquell.lockedAreaMap.Value);
    }

    static void CreateTiles(Contexts contexts, BoardMapData mapData)
    {
        // Finds a tile's id by its first letter. ToDictionary throws on a repeated key, so no two
        // tile ids may begin with the same letter.
        var ids = contexts.brisquell.configMap.TileObjectConfigs.Keys.ToDictionary(static id =>
            id[0]
        );
        // Rows may differ in length, and a letter without a tile, such as the point, leaves its
        // cell empty.
        for (var row = 0; row < mapData.Ground.Count; row++)
        for (var x = 0; x < mapData.Ground[row].Length; x++)
            if (ids.TryGetValue(mapData.Ground[row][x], out var id))
            {
                var tile = contexts.brisquell.CreateEntity();
                tile.AddTile(id);
                // Rows are listed from the top but y counts from the bottom: with a height of 8,
                // row 0 lands on y 7 and row 7 on y 0.
                tile.AddTilePosition(new(x, mapData.Height - 1 - row));
            }
    }
}
