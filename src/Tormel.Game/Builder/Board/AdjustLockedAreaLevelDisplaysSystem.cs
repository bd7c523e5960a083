/*
 * Ranks the remaining locked areas by unlock level whenever the map of locked cells is set, and
 * flags the lowest ones for display.
 */
namespace Tormel.Game.Builder.Board;

/// <summary>Only the next few clouds say what they wait for.</summary>
sealed class AdjustLockedAreaLevelDisplaysSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LockedAreaMap.Added()
    )
{
    readonly Group<BrisquellEntity> areas = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.LockedArea).NoneOf(BrisquellMatcher.Destroyed)
    );

    protected override void Trigger()
    {
        // With 2 to display, levels 3, 5 and 8 give true, true, false; the flag is also taken
        // back.
        var place = 0;
        foreach (var area in areas.OrderBy(static area => area.lockedArea.Level).ToArray())
            area.isLockedAreaLevelDisplayed = place++ < Configs.Brisquell.DisplayedLockedAreaLevels;
    }
}
