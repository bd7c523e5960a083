namespace Tormel.Game.Blocks.Taps;

/// <summary>Letting go of a touched block is a click on it.</summary>
sealed class MoveBlockOnInputUpSystem(Contexts contexts)
    : ReactiveSystem<InputEntity>(contexts.input, InputMatcher.InputUp.Added())
{
    protected override bool Filter(InputEntity entity) => entity.hasInputUp;

    protected override void Execute(List<InputEntity> entities)
    {
        var game = contexts.game;
        var block = game.touchedBlockEntity;
        // A touch ends with its release, also while taps don't count: else the next one would move this block.
        if (block != null)
            block.isTouchedBlock = false;
        if (
            block != null
            && !BlockInteraction.IsDisabled(contexts)
            && DoubleClick.Counts(game, block, game.initialPressedBlockScreenPosition.Value)
        )
            block.isClickedBlock = true;
    }
}
