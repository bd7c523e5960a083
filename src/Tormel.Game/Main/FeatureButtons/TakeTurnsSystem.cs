namespace Tormel.Game.Main.FeatureButtons;

/// <summary>Badges move when the player looks at the main screen anew, and not while something else needs attention.</summary>
sealed class TakeTurnsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.StartLevel.Added(),
        GameMatcher.ModalClosed.Added(),
        GameMatcher.Modal.Added(),
        GameMatcher.MovedOut.Added()
    )
{
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        var isBusy =
            contexts.game.isOverlayTutorialActive
            || entities.Exists(static entity => entity.isModal || entity.isMovedOut);
        if (isBusy)
            BadgeTurns.End();
        else
            BadgeTurns.Begin();
    }
}
