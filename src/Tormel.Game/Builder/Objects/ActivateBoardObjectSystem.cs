/*
 * Sends each newly activated board object to the one handler that fits it: the spawn button, a
 * board button, a resource node or a stack. The handlers are created once with the system and
 * share its contexts.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Crates;

namespace Tormel.Game.Builder.Objects;

/// <summary>Decides what a tap on something does.</summary>
sealed class ActivateBoardObjectSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.ActivatedBoardObject.Added()
    )
{
    readonly SpawnButtonPress spawnButton = new(contexts);
    readonly LockedAreaOpening lockedAreas = new(contexts);
    readonly ResourceNodeTap resourceNodes = new(contexts);
    readonly Stacking stacks = new(contexts);

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { isActivatedBoardObject: true, isDestroyed: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        // The order of these checks matters: both kinds of button are picked out before the object
        // id is read, and a resource node never reaches the stacking rules.
        foreach (var entity in entities)
            if (entity.isSpawnButton)
                spawnButton.Press(entity);
            else if (entity.hasBoardButton)
                PressBoardButton(entity);
            else if (contexts.brisquell.configMap.IsResourceNode(entity.objectId.Value))
                resourceNodes.Tap(entity);
            else
                stacks.Tap(entity);
    }

    void PressBoardButton(BrisquellEntity entity)
    {
        entity.showAnimatedActivation = true;
        if (entity.hasLockedArea)
            lockedAreas.TryOpen(entity);
    }
}
