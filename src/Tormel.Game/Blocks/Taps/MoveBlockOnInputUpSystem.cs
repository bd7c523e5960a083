using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Taps;

/// <summary>
/// Letting go of a touched block is a click on it. The second half of a double click only counts where it helps: it meets the
/// block behind the one that has just left, which nobody could see yet.
/// </summary>
sealed class MoveBlockOnInputUpSystem(Contexts contexts)
    : ReactiveSystem<InputEntity>(contexts.input, InputMatcher.InputUp.Added())
{
    const double DoubleClickSeconds = 0.4;
    const float DoubleClickPixels = 20;

    double lastHelpedAt = double.NegativeInfinity;
    Vector2 lastHelpedFrom;

    protected override bool Filter(InputEntity entity) => entity.hasInputUp;

    protected override void Execute(List<InputEntity> entities)
    {
        var game = contexts.game;
        var block = game.touchedBlockEntity;
        // A touch ends with its release, also while taps don't count: else the next one would move this block.
        if (block != null)
            block.isTouchedBlock = false;
        if (block == null || BlockInteraction.IsDisabled(contexts))
            return;
        var now = Host.Current.Clock.Time;
        var from = game.initialPressedBlockScreenPosition.Value;
        if (BlockService.IsWorthATap(block))
            (lastHelpedAt, lastHelpedFrom) = (now, from);
        else if (
            now - lastHelpedAt < DoubleClickSeconds
            && Vector2.Distance(from, lastHelpedFrom) < DoubleClickPixels
        )
            return;
        block.isClickedBlock = true;
    }
}
