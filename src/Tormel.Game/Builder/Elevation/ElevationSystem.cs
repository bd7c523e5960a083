/*
 * Raises tiles once a board has loaded. For each listed cell it marks the tile with the level and
 * offset of its kind, then moves the thing and the vine on that cell to the new height.
 */
using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Elevation;

sealed class ElevationSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (!builder.hasLoadedBoard)
            return;
        var kinds = Configs.BrisquellBoardObject.ElevationConfigs;
        foreach (var (id, cell) in builder.loadedBoard.Value.ElevatedTiles)
        {
            // An unknown kind or a cell without a tile is skipped; the others still rise.
            if (
                kinds.FirstOrDefault(kind => kind.Id == id) is not { } kind
                || builder.GetEntityWithTilePosition(cell) is not { } tile
            )
                continue;
            // Set before the place is worked out, so that the new height can count in it.
            tile.ReplaceElevated(kind.Level, kind.Offset);
            var place = GridService.GridToWorldWithElevation(builder, cell);
            builder.GetEntityWithBoardPosition(cell)?.ReplaceBrisquellPosition3(place);
            builder.GetEntityWithVineArea(cell)?.ReplaceBrisquellPosition3(place);
        }
    }
}
