/*
 * Keeps the timeline played last, show or hide, in one shared field, so that starting either or
 * disabling the view stops whichever is still there; each one reports its end through its own
 * event.
 */
namespace Tormel.Library.Interface;

/// <summary>Plays the staggered entrance of a screen's groups, by itself when it is enabled if asked to.</summary>
public sealed class UiSequentialShowAnimationView : Behaviour
{
    Timeline? showTween;

    public UiSequentialShowAnimation ShowAnimation { get; init; } = new();
    public bool ShowOnEnable { get; set; }
    public event Action? OnShowComplete;
    public event Action? OnHideComplete;

    public void PlayShow()
    {
        showTween?.Stop();
        showTween = ShowAnimation.PlayShow(
            Host.Current.Scope,
            () => OnShowComplete?.Invoke(),
            includeFinalDelay: true
        );
    }

    public void PlayHide()
    {
        showTween?.Stop();
        showTween = ShowAnimation
            .PlayHide(Host.Current.Scope)
            .OnComplete(() => OnHideComplete?.Invoke());
    }

    protected override void OnEnable()
    {
        // Read only at this moment: a change made while the view is enabled waits for the next
        // enabling.
        if (ShowOnEnable)
            PlayShow();
    }

    protected override void OnDisable() => showTween?.Stop();
}
