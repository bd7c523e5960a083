namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>What a step shows: things that stand on its target, and things that only come and go with it.</summary>
public sealed class TutorialObjectsToActivate
{
    /// <summary>How much larger than its target the free place around it is.</summary>
    const float Margin = 20;

    public List<Element> ObjectsToAlign { get; } = [];
    public List<Element> OtherObjects { get; } = [];
    public TutorialTarget Target { get; set; }

    /// <summary>The place that stays light, in screen points. It keeps its last place when the target has gone.</summary>
    public Rect Place { get; private set; }

    /// <summary>It stands there now; for things that stand beside it.</summary>
    public event Action<Rect>? Placed;

    public Vector3Int WorldRefPos => Target.WorldPositionToTrack ?? default;

    public void SetActive(bool active)
    {
        if (active)
            AlignGameObjects();
        foreach (var element in ObjectsToAlign)
            element.Active = active;
        foreach (var element in OtherObjects)
            element.Active = active;
    }

    public void AlignGameObjects()
    {
        if (Target.Find() is not { } found)
            return;
        Place = new(
            found.X - Margin,
            found.Y - Margin,
            found.Width + 2 * Margin,
            found.Height + 2 * Margin
        );
        foreach (var element in ObjectsToAlign)
        {
            element.Position = new(Place.Center, 0);
            if (element is TargetSpot)
                element.SizeDelta = Place.Size;
        }
        Placed?.Invoke(Place);
    }
}
