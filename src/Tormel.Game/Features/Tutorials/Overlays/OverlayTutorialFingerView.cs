using Tormel.Game.Base.Ui.Fingers;

namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>Lets a finger tap for as long as it is shown.</summary>
public sealed class OverlayTutorialFingerView : Behaviour
{
    Timeline? sequence;

    protected override void OnEnable()
    {
        sequence = Timeline.In(Host.Current.Scope).Loop();
        sequence.Unscaled = true;
        ((TappingFinger)Node).Tap(sequence);
    }

    protected override void OnDisable() => sequence?.Stop();
}
