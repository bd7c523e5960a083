/*
 * Gives each building with a timer an IdlePanel, except on event boards and for entities marked as
 * a dupe.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Idle;

/// <summary>Every building can be asked what it earns.</summary>
sealed class AssignIdleUiSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.IdleTimer.Added())
{
    /// <summary>
    /// A building whose panel is an IdlePanel already is passed over, so a later change of its
    /// timer doesn't put a new one in its place.
    /// </summary>
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasIdleTimer: true, hasObjectId: true, hasDupe: false, isDestroyed: false }
        && entity is not { hasContextUi: true, contextUi.Value: IdlePanel };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        if (contexts.brisquell is not { hasLoadedBoard: true, loadedBoard.IsEvent: false })
            return;
        foreach (var entity in entities)
            entity.Show(new IdlePanel());
    }
}
