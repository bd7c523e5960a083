namespace Tormel.Game.Blocks.Looks;

/// <summary>A block gives way under the finger at once, before anybody knows what the touch will become.</summary>
sealed class ShowTouchSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.TouchedBlock.AddedOrRemoved())
{
    protected override bool Filter(GameEntity entity) =>
        entity is { hasView: true, isMovedOut: false };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var block in entities)
            if (block.view.Value is BlockView { Gestures: var gestures })
                Show(gestures, block.isTouchedBlock);
    }

    static void Show(BlockGestures gestures, bool isTouched)
    {
        if (isTouched)
            gestures.Press();
        else
            gestures.Release();
    }
}
