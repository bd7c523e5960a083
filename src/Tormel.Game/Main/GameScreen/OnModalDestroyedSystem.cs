namespace Tormel.Game.Main.GameScreen;

/// <summary>Tells when the last screen or popup has closed.</summary>
public sealed class OnModalDestroyedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.Modal.Removed())
{
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!ModalService.Instance.HasAnyModalUi)
            contexts.game.CreateEntity().isModalClosed = true;
    }
}
