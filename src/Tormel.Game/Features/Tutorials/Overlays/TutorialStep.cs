namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>
/// One thing that the player does in a tutorial. It is done once for each time that it is shown, however often its
/// button is pressed.
/// </summary>
public sealed class TutorialStep
{
    Scope scope = null!;
    Action<int, Vector3Int>? onStepComplete;
    Action<int, Vector3Int>? onSubStepComplete;
    int stepIndex;
    bool isActive;

    /// <summary>Done with a press on it.</summary>
    public UiButtonBase? InteractionButton { get; init; }

    /// <summary>Done by itself after so many seconds; 0 = never.</summary>
    public float Duration { get; init; }

    /// <summary>Done as soon as all of these are.</summary>
    public IReadOnlyList<TutorialSubStep> SubSteps { get; init; } = [];

    /// <summary>Seconds before the next step begins.</summary>
    public float InteractionDelay { get; init; }

    public TutorialObjectsToActivate Objects { get; } = new();

    public bool IsAllSubStepsComplete => SubSteps.All(static step => step.IsComplete);

    /// <summary>Waits to be shown; the calls get the number of what is done and its cell.</summary>
    public void Initialize(
        Scope scope,
        int stepIndex,
        Action<int, Vector3Int>? onStepComplete,
        Action<int, Vector3Int>? onSubStepComplete
    )
    {
        (this.scope, this.stepIndex) = (scope, stepIndex);
        this.onStepComplete = onStepComplete;
        this.onSubStepComplete = onSubStepComplete;
        Show(false);
        InteractionButton?.AddClickListener(_ => Complete());
        for (var i = 0; i < SubSteps.Count; i++)
            SubSteps[i].Initialize(scope, i, OnTutorialSubStepComplete);
    }

    public void Activate()
    {
        isActive = true;
        Show(true);
        if (Duration > 0)
            scope.After(Duration, Complete, unscaled: true);
    }

    public void Deactivate()
    {
        isActive = false;
        Show(false);
    }

    void Show(bool active)
    {
        Objects.SetActive(active);
        if (InteractionButton != null)
            InteractionButton.IsInteractable = InteractionButton.Active = active;
        foreach (var step in SubSteps)
            step.SetActive(active);
    }

    void Complete()
    {
        if (!isActive)
            return;
        isActive = false;
        onStepComplete?.Invoke(stepIndex, Objects.WorldRefPos);
    }

    void OnTutorialSubStepComplete(int index, Vector3Int cell)
    {
        onSubStepComplete?.Invoke(index, cell);
        if (IsAllSubStepsComplete)
            Complete();
    }
}
