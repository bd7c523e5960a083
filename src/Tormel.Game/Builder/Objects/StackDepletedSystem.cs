/*
 * Takes objects off the board when their stack size reaches zero or less, so code that uses
 * something up, such as ResourceNodeTap and Stacking, only has to set the size.
 */
namespace Tormel.Game.Builder.Objects;

/// <summary>Whatever is used up leaves its cell.</summary>
sealed class StackDepletedSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.StackSize.Added())
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasStackSize: true, stackSize.Value: <= 0, isDestroyed: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
            entity.LeaveBoard(contexts.brisquell);
    }
}
