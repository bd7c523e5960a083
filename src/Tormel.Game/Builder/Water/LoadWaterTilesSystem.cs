using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Water;

/// <summary>Finds the water of a board, and the platforms that were built there.</summary>
sealed class LoadWaterTilesSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    protected override void Trigger()
    {
        if (!contexts.brisquell.hasLoadedBoard)
            return;
        var config = Configs.BrisquellBoardObject.Water;
        var built = SaveGameService.GetPlatforms(contexts);
        foreach (var tile in contexts.brisquell.GetGroup(BrisquellMatcher.Tile))
        {
            if (tile.isDestroyed || !config.WaterTiles.Contains(tile.tile.Value))
                continue;
            var saved = built.FirstOrDefault(entry => entry.Position == tile.tilePosition.Value);
            if (config.Find(saved?.Platform) is { } platform)
            {
                tile.ReplacePlatform(platform.Id, platform.Type);
                continue;
            }
            tile.isWater = true;
            var link = config.TilePlatformLinks.FirstOrDefault(entry =>
                entry.TileId == tile.tile.Value
            );
            if (config.Find(link?.PlatformId) is { } offer)
                tile.ReplacePlatformBuildable(offer.Id, offer.Type);
        }
    }
}
