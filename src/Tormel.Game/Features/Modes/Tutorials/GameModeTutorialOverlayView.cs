using Tormel.Game.Features.Tutorials.Overlays;

namespace Tormel.Game.Features.Modes.Tutorials;

/// <summary>A tutorial over a mode. The mode hears of each step that is done, and moves its blocks to suit.</summary>
public abstract class GameModeTutorialOverlayView : TutorialOverlayView
{
    /// <summary>A step that is done with a press on the block of a cell.</summary>
    protected void Tap(string text, Vector3Int cell)
    {
        var step = Tap(text);
        step.Objects.Target = cell;
        TutorialSteps.Add(step);
    }

    protected override void OnStepComplete(int stepIndex, Vector3Int cell)
    {
        base.OnStepComplete(stepIndex, cell);
        Contexts.gameMode.CreateEntity().AddGameModeCompletedTutorialStep(stepIndex, cell);
    }

    protected override void OnSubStepComplete(int subStepIndex, Vector3Int cell) =>
        Contexts.gameMode.CreateEntity().AddGameModeCompletedTutorialSubStep(subStepIndex, cell);
}
