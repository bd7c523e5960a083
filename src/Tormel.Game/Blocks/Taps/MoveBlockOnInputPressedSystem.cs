namespace Tormel.Game.Blocks.Taps;

/// <summary>A touch that lasts too long or wanders off is no tap.</summary>
sealed class MoveBlockOnInputPressedSystem(Contexts contexts)
    : ReactiveSystem<InputEntity>(contexts.input, InputMatcher.InputPressed.Added())
{
    protected override bool Filter(InputEntity entity) => entity.hasInputPressed;

    protected override void Execute(List<InputEntity> entities)
    {
        var game = contexts.game;
        if (game.touchedBlockEntity is not { } block || BlockInteraction.IsDisabled(contexts))
            return;
        var held = (float)Host.Current.Clock.Time - game.initialPressedBlockTime.Value;
        var way = Vector2.Distance(
            entities[^1].inputPressed.Value,
            game.initialPressedBlockScreenPosition.Value
        );
        var config = Configs.TormelInput;
        if (
            held > config.MaxTapDuration
            || (config.DragThreshold > 0 && way > config.DragThreshold)
        )
            block.isTouchedBlock = false;
    }
}
