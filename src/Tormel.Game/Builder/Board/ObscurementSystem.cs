/*
 * Runs when the map of closed cells is set or replaced, as LockedAreaOpening does after taking an
 * area's cells out of it. Objects and vines are then marked by whether their own cell is still
 * closed, and objects that have just come into the open are passed on for discovery.
 */
using Tormel.Game.Builder.Journal;

namespace Tormel.Game.Builder.Board;

/// <summary>Hides what lies under clouds, and shows it when they lift.</summary>
sealed class ObscurementSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LockedAreaMap.Added()
    )
{
    readonly Group<BrisquellEntity> objects = contexts.brisquell.GetGroup(
        BrisquellMatcher.BoardPosition
    );
    readonly Group<BrisquellEntity> vines = contexts.brisquell.GetGroup(BrisquellMatcher.VineArea);

    protected override void Trigger()
    {
        if (contexts.brisquell is not { hasLoadedBoard: true, hasLockedAreaMap: true })
            return;
        // A set, so three equal objects uncovered together are tried once, after the flags are up
        // to date.
        HashSet<string> found = [];
        // The wonder has a welcome of its own.
        var wonder = contexts.brisquell.loadedBoard.Value.Quest?.TargetId;
        foreach (var thing in objects)
        {
            var isClosed = IsClosed(thing.boardPosition.Value);
            // Reads the old flag before it is overwritten below: only a change from hidden to open
            // counts, not an object that was open already.
            if (
                thing is { isObscured: true, hasObjectId: true }
                && !isClosed
                && thing.objectId.Value != wonder
            )
                found.Add(thing.objectId.Value);
            thing.isObscured = isClosed;
        }
        foreach (var vine in vines)
            vine.isObscured = IsClosed(vine.vineArea.Value);
        foreach (var id in found)
            DiscoveryService.TryDiscovery(contexts, id);
    }

    bool IsClosed(Vector2Int cell) => GridService.IsBoardPositionLocked(contexts.brisquell, cell);
}
