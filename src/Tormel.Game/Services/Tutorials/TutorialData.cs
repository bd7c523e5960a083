namespace Tormel.Game.Services.Tutorials;

/// <summary>A tutorial over the game: its overlay and what each step points at.</summary>
public sealed record TutorialData(
    string TutorialOverlayAssetName,
    TutorialStepData[] TutorialStepDataArray,
    bool DisableBlockInteraction,
    bool DisableCameraInteraction
);
