/*
 * Offers each of the four side cells of a newly added Expandable platform for building, if the
 * cell is water and has no offer yet. The tile gets the pier's own platform value and type.
 */
namespace Tormel.Game.Builder.Water;

/// <summary>A pier can be built on from where it ends.</summary>
sealed class MultiPlatformBuildDetectionSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.Platform.Added())
{
    static readonly Vector2Int[] neighbors = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    protected override bool Filter(BrisquellEntity entity) =>
        entity
            is { hasPlatform: true, platform.Type: PlatformType.Expandable, hasTilePosition: true };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        // Cells without a tile, dry ones and those already offered fail the pattern, so two piers
        // meeting at one cell add the component once.
        foreach (var pier in entities)
        foreach (var way in neighbors)
            if (
                contexts.brisquell.GetEntityWithTilePosition(pier.tilePosition.Value + way) is
                { isWater: true, hasPlatformBuildable: false } tile
            )
                tile.AddPlatformBuildable(pier.platform.Value, pier.platform.Type);
    }
}
