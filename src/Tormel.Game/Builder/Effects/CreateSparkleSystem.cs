/*
 * Turns the showSparkle flag into stars on the board. Each flagged thing gets a callback 0.1
 * unscaled seconds later, which asks the stage for the stars and then clears both flags, so that
 * setting showSparkle again triggers the system anew.
 */
using Tormel.Game.Builder.Entry;

namespace Tormel.Game.Builder.Effects;

/// <summary>A moment after the thing has come, so that it is seen by then.</summary>
sealed class CreateSparkleSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.Sparkle.Added())
{
    protected override bool Filter(BrisquellEntity entity) => entity.showSparkle;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
        {
            // Entities are reused, so the callback compares this index to avoid marking a
            // successor.
            var life = entity.creationIndex;
            BrisquellService.Instance.Scope.After(
                0.1,
                () =>
                {
                    if (!entity.IsStill(life) || !entity.showSparkle)
                        return;
                    BoardEffects.Stage?.Sparkle(entity, entity.isYellowSparkle);
                    entity.showSparkle = entity.isYellowSparkle = false;
                },
                unscaled: true
            );
        }
    }
}
