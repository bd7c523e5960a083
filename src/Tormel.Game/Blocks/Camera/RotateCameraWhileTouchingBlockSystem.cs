namespace Tormel.Game.Blocks.Camera;

/// <summary>A drag may begin on a block: once it is no tap any more, it turns the pile.</summary>
sealed class RotateCameraWhileTouchingBlockSystem(Contexts contexts)
    : ReactiveSystem<InputEntity>(contexts.input, InputMatcher.InputPressed.Added())
{
    protected override bool Filter(InputEntity entity) => entity.hasInputPressed;

    protected override void Execute(List<InputEntity> entities)
    {
        var game = contexts.game;
        if (game.touchedBlockEntity == null)
            return;
        var config = Configs.TormelInput;
        var position = entities[^1].inputPressed.Value;
        if (Host.Current.Clock.Time - game.initialPressedBlockTime.Value > config.MaxTapDuration)
            game.ReplaceCameraInput(position);
        else if (
            config.DragThreshold > 0
            && Vector2.Distance(position, game.initialPressedBlockScreenPosition.Value)
                >= config.DragThreshold
        )
        {
            game.ReplaceCameraInput(position);
            game.isCameraRotated = true;
        }
    }
}
