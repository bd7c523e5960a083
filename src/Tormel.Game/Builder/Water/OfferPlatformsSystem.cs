/*
 * Runs when a buildable platform or the locked-area map is added, and goes through all priced
 * offers again instead of just the changed ones. Cells that were locked before get their panel
 * this way once a new map opens them.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Water;

/// <summary>Puts the price on each cell of water that can be built on and seen.</summary>
sealed class OfferPlatformsSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlatformBuildable.Added(),
        BrisquellMatcher.LockedAreaMap.Added()
    )
{
    /// <summary>
    /// Tiles that already have a ContextUi are left out.
    /// </summary>
    readonly Group<BrisquellEntity> offers = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.PlatformBuildable, BrisquellMatcher.UpgradeCost)
            .NoneOf(BrisquellMatcher.ContextUi, BrisquellMatcher.Destroyed)
    );

    protected override void Trigger()
    {
        if (contexts.brisquell is not { hasLoadedBoard: true, hasLockedAreaMap: true })
            return;
        foreach (var tile in offers)
            if (!GridService.IsBoardPositionLocked(contexts.brisquell, tile.tilePosition.Value))
                tile.Show(new PlatformOffer());
    }
}
