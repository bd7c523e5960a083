/*
 * Marks deletable things when a drag begins, once the player has reached the unlock level and
 * unless a worker has activated them.
 */
namespace Tormel.Game.Builder.Deleting;

/// <summary>While such a thing is dragged, the crate button takes it.</summary>
sealed class ActivateObjectDeletionSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.DraggedBoardObject.Added()
    )
{
    /// <summary>
    /// A drag can be over before the system runs; such a thing is passed over.
    /// </summary>
    protected override bool Filter(BrisquellEntity entity) => entity.isDraggedBoardObject;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        if (contexts.brisquell.playerLevel.Value < Configs.Brisquell.ObjectDeletionUnlockLevel)
            return;
        foreach (var entity in entities)
            if (entity is { isDeletable: true, isActivatedByWorker: false })
                entity.isDeleteObject = true;
    }
}
