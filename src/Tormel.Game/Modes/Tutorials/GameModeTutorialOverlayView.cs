using Tormel.Game.Services.Tutorials.Overlays;

namespace Tormel.Game.Modes.Tutorials;

/// <summary>A tutorial over a mode. The mode hears of each step that is done, and moves its blocks to suit.</summary>
public abstract class GameModeTutorialOverlayView : TutorialOverlayView
{
    protected override void OnStepComplete(int stepIndex, Vector3Int cell)
    {
        base.OnStepComplete(stepIndex, cell);
        Contexts.gameMode.CreateEntity().AddGameModeCompletedTutorialStep(stepIndex, cell);
    }

    protected override void OnSubStepComplete(int subStepIndex, Vector3Int cell) =>
        Contexts.gameMode.CreateEntity().AddGameModeCompletedTutorialSubStep(subStepIndex, cell);
}
