namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>A tutorial over the game: its overlay, and what each step points at.</summary>
public sealed record TutorialData(
    string TutorialOverlayAssetName,
    TutorialStepData[] TutorialStepDataArray,
    bool DisableBlockInteraction = true,
    bool DisableCameraInteraction = true
);

/// <param name="OnStepComplete">Called when the player has done it.</param>
/// <param name="TutorialSubStepDataArray">Parts of the step that can be done in any order.</param>
public sealed record TutorialStepData(
    int StepIndex,
    TutorialTarget Target,
    Action? OnStepComplete = null,
    params TutorialSubStepData[] TutorialSubStepDataArray
);

public sealed record TutorialSubStepData(
    int SubStepIndex,
    TutorialTarget Target,
    Action? OnSubStepComplete = null
);
