using Tormel.Game.Base.Ui.Fingers;

namespace Tormel.Game.Features.Tutorials.Bubbles;

/// <summary>A bubble with a tapping finger that comes, stays for a while and goes by itself.</summary>
public sealed class TutorialInfoView : Element
{
    const float FingerSeconds = 0.35f;

    readonly Scope scope = Host.Current.Scope.Child("info bubble");
    readonly TappingFinger finger = new();
    readonly SpeechBubble bubble;
    Timeline? show;
    Timeline? taps;

    public TutorialInfoView(string text)
        : base("info bubble")
    {
        Alpha = 0;
        bubble = new SpeechBubble(text) { Alpha = 0 };
        this.Put(bubble, finger);
    }

    /// <summary>Explains an element of the interface: <c>TutorialInfoView.Show(button, "Key", seconds: 3)</c>.</summary>
    public static TutorialInfoView Show(Element about, string text, float seconds = 3)
    {
        var view = new TutorialInfoView(text);
        view.SetParent(CanvasView.RootOf(CanvasLayer.Foreground), keepWorld: false);
        var place = about.ScreenRect;
        view.Position = new(place.Center, 0);
        view.bubble.StandBeside(TappingFinger.WithHand(place));
        view.ShowAndAutoHideAfter(seconds, static view => view.Destroy());
        return view;
    }

    /// <summary>A second call begins anew, and only its own callback is made.</summary>
    public void ShowAndAutoHideAfter(float seconds, Action<TutorialInfoView> onHidden)
    {
        show?.Stop();
        taps?.Stop();
        Alpha = bubble.Alpha = finger.Alpha = 0;
        show = Timeline.In(scope);
        show.At(0, Tweens.Alpha(this, 1, 0.3f))
            .With(Tweens.PunchScale(this, new(0.2f), 0.3f))
            .At(0.3f, Tweens.Alpha(bubble, 1, 0.3f))
            .At(0.5f, AnimateFinger)
            .At(seconds + 0.3f, Tweens.Alpha(this, 0, 0.5f))
            .With(Tweens.Alpha(bubble, 0, 0.5f))
            .OnComplete(() => onHidden(this));
    }

    void AnimateFinger()
    {
        taps = Timeline.In(scope).Loop();
        taps.Then(() => finger.Alpha = 1)
            .Then(finger.Lift)
            .Wait(FingerSeconds)
            .Then(finger.Press)
            .Wait(FingerSeconds)
            .Then(Tweens.Alpha(finger, 0, FingerSeconds));
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }
}
