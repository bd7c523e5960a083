namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>Opens the tutorial that was asked for. While one is open, others are left out.</summary>
sealed class CreateOverlayTutorialViewSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CreateOverlayTutorial.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasCreateOverlayTutorial;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var request in entities)
        {
            request.isDestroyed = true;
            if (!OverlayTutorialService.HasActiveOverlayTutorial)
                Open(request.createOverlayTutorial.Value);
        }
    }

    void Open(TutorialData tutorial)
    {
        OverlayTutorialService.ChangeBlockInteractionLockStatus(tutorial.DisableBlockInteraction);
        OverlayTutorialService.ChangeCameraLockStatus(tutorial.DisableCameraInteraction);
        // Over the dock as well: only the lit place takes presses.
        contexts
            .game.CreateAppCanvasView(tutorial.TutorialOverlayAssetName)
            .AddOverlayTutorial(tutorial);
    }
}
