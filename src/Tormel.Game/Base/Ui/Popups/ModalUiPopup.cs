namespace Tormel.Game.Base.Ui.Popups;

/// <summary>Fades in while it grows to its size. While it is on top, the back key does nothing but close it.</summary>
public abstract class ModalUiPopup : ModalStageView
{
    static readonly Vector3 small = new(0.8f, 0.8f, 1);

    /// <summary>False lets it come and go at once.</summary>
    protected bool Animate { get; init; } = true;

    /// <summary>Seconds that the backdrop has to itself.</summary>
    protected virtual float Pause => 0;

    /// <summary>Heard when it opens; none for popups that come with a sound of their own.</summary>
    protected virtual Sound OpeningSound => Sound.Popup;

    protected override Action? WithoutGoingBack { get; } = static () => { };

    protected override void Make()
    {
        Root.Alpha = Animate ? 0 : 1;
        Root.LocalScale = small;
    }

    protected override void MoveIn(Timeline motion, bool isResuming)
    {
        if (!isResuming)
            Sounds.Play(OpeningSound);
        var seconds = Seconds(always: isResuming);
        motion.At(isResuming ? 0 : Pause, Tweens.Alpha(Root, 1, seconds));
        motion.With(Tweens.Scale(Root, Vector3.One, seconds).By(Ease.OutBack));
    }

    protected override void MoveOut(Timeline motion, bool isSuspending)
    {
        var seconds = Seconds(always: isSuspending);
        motion.Then(Tweens.Alpha(Root, 0, seconds));
        motion.With(Tweens.Scale(Root, small, seconds));
    }

    float Seconds(bool always) => Animate || always ? Configs.Theme.PopupAnimationDuration : 0;
}
