namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>A part of a step. It is done once, by its button or by itself.</summary>
public sealed class TutorialSubStep
{
    Scope scope = null!;
    Action<int, Vector3Int>? onComplete;
    int subTutorialIndex;

    public bool IsComplete { get; private set; }

    /// <summary>Done some time after a press on it.</summary>
    public UiButtonBase? InteractionButton { get; init; }

    /// <summary>Seconds between the press and the end.</summary>
    public float InteractionDelay { get; init; }

    /// <summary>Done by itself after so many seconds; 0 = never.</summary>
    public float Duration { get; init; }

    public TutorialObjectsToActivate Objects { get; } = new();

    /// <summary>Go as soon as it is done.</summary>
    public IReadOnlyList<Element> ObjectsToDisableOnInteract { get; init; } = [];

    public void Initialize(Scope scope, int index, Action<int, Vector3Int> onComplete)
    {
        (this.scope, subTutorialIndex, this.onComplete) = (scope, index, onComplete);
        InteractionButton?.AddClickListener(_ => Wait(InteractionDelay));
    }

    public void SetActive(bool active)
    {
        if (active && Duration > 0)
            Wait(Duration);
        if (InteractionButton != null)
            InteractionButton.IsInteractable = active;
        Objects.SetActive(active);
    }

    void Wait(float seconds) => scope.After(seconds, Complete, unscaled: true);

    void Complete()
    {
        if (IsComplete)
            return;
        IsComplete = true;
        foreach (var element in ObjectsToDisableOnInteract)
            element.Active = false;
        onComplete?.Invoke(subTutorialIndex, Objects.WorldRefPos);
    }
}
