namespace Tormel.Library.Interface;

/// <summary>
/// Shows groups of a screen one after another, each rising into its place, and hides them again. The last one can keep
/// the player waiting a little, as the button that leads on.
/// </summary>
public sealed class UiSequentialShowAnimation
{
    readonly Dictionary<Element, Vector3> places = [];

    public IReadOnlyList<Element> AnimationGroups { get; set; } = [];
    public Vector2 Offset { get; set; } = new(0, -50);
    public float FadeDuration { get; set; } = 0.5f;
    public float InitialDelay { get; set; } = 0.3f;
    public float SequentialDelay { get; set; } = 0.1f;
    public float FinalDelay { get; set; } = 1.5f;

    /// <summary>Hidden groups keep their room in a row or column.</summary>
    public bool KeepGroupsActive { get; set; }

    public Timeline PlayShow(Scope scope, Action? onComplete = null, bool includeFinalDelay = false)
    {
        var timeline = Timeline.In(scope);
        if (onComplete != null)
            timeline.OnComplete(onComplete);
        for (var i = 0; i < AnimationGroups.Count; i++)
        {
            var group = AnimationGroups[i];
            if (!KnowsPlaceOf(group))
                continue;
            var isLast = i == AnimationGroups.Count - 1;
            var start =
                InitialDelay + SequentialDelay * i + (includeFinalDelay && isLast ? FinalDelay : 0);
            Show(timeline, group, start);
        }
        return timeline;
    }

    public Timeline PlayHide(Scope scope)
    {
        var timeline = Timeline.In(scope);
        var start = 0f;
        foreach (var group in AnimationGroups)
        {
            if (!KnowsPlaceOf(group))
                continue;
            Hide(timeline, group, start);
            start += SequentialDelay;
        }
        return timeline;
    }

    void Show(Timeline timeline, Element group, float start)
    {
        var place = places[group];
        group.Active = KeepGroupsActive;
        group.Alpha = 0;
        group.IsInteractive = false;
        group.LocalOffset = place + new Vector3(Offset, 0);
        timeline
            .At(start, () => group.Active = true)
            .At(start, Tweens.Alpha(group, 1, FadeDuration))
            .With(Tweens.Offset(group, place, FadeDuration))
            .At(start + FadeDuration, () => group.IsInteractive = true);
    }

    void Hide(Timeline timeline, Element group, float start)
    {
        var place = places[group] - new Vector3(Offset, 0);
        group.IsInteractive = false;
        timeline
            .At(start, Tweens.Alpha(group, 0, FadeDuration))
            .With(Tweens.Offset(group, place, FadeDuration).By(Ease.InSine))
            .At(start + FadeDuration, () => group.Active = KeepGroupsActive);
    }

    /// <summary>A group that is gone, or was never on the screen, stays out of it.</summary>
    bool KnowsPlaceOf(Element group)
    {
        if (!group.IsAlive)
            return false;
        if (group.Active)
            places.TryAdd(group, group.LocalOffset);
        return places.ContainsKey(group);
    }
}
