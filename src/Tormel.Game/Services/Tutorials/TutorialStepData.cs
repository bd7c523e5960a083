namespace Tormel.Game.Services.Tutorials;

/// <summary>What a step points at: an element if there is one, else a cell of the level.</summary>
public sealed record TutorialStepData(
    int StepIndex,
    Vector3Int WorldPositionToTrack = default,
    Element? UiTransformToTrack = null,
    Action? OnStepComplete = null,
    TutorialStepData[]? SubSteps = null
);
