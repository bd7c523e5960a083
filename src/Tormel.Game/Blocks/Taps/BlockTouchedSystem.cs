namespace Tormel.Game.Blocks.Taps;

/// <summary>Finds the block under a new touch.</summary>
sealed class BlockTouchedSystem(Contexts contexts)
    : ReactiveSystem<InputEntity>(contexts.input, InputMatcher.InputDown.Added())
{
    protected override bool Filter(InputEntity entity) => entity.hasInputDown;

    protected override void Execute(List<InputEntity> entities)
    {
        if (
            contexts.game.touchedBlockEntity != null
            || BlockInteraction.IsDisabled(contexts)
            || Host.Current.Interface.IsPointerOver
        )
            return;
        var point = entities[^1].inputDown.Value;
        if (BlockInteraction.FindBlock(contexts, point) is not { } block)
            return;
        block.isTouchedBlock = true;
        contexts.game.ReplaceInitialPressedBlockScreenPosition(point);
        contexts.game.ReplaceInitialPressedBlockTime((float)Host.Current.Clock.Time);
    }
}
