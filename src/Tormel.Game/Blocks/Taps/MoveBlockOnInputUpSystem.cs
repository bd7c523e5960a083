namespace Tormel.Game.Blocks.Taps;

/// <summary>Letting go of a touched block is a click on it; letting go of nothing may hide the interface.</summary>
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
        if (BlockInteraction.IsDisabled(contexts))
            return;
        if (block != null)
            block.isClickedBlock = true;
        else if (!game.isCameraRotated && !Host.Current.Interface.IsPointerOver)
            game.CreateEntity().isRequestHideGameUi = true;
    }
}
