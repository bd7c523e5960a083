/*
 * Carries out the deletions that the confirmation popup has requested, with a sound and a puff
 * where the thing stood.
 */
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Deleting;

sealed class DeleteBoardObjectSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestedBoardObjectDeletion.Added()
    )
{
    /// <summary>
    /// A thing may have been destroyed between the request and this run.
    /// </summary>
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { isRequestedBoardObjectDeletion: true, isDestroyed: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
        {
            // The id and the position are read while the thing is still on the board; LeaveBoard
            // has to come last.
            var config = contexts.brisquell.configMap.BoardObjectConfigs[entity.objectId.Value];
            Sounds.Play(config.DeletionAudio);
            BoardEffects.Play(BoardEffects.Poof, entity.brisquellPosition3.Value);
            entity.LeaveBoard(contexts.brisquell);
        }
    }
}
