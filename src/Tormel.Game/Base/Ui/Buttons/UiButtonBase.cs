namespace Tormel.Game.Base.Ui.Buttons;

public delegate void UiButtonBaseDelegate(UiButtonBase button);

/// <summary>
/// Something to press. Without a listener it is dead: no look, no sound. Keys reach it too.
/// </summary>
public abstract class UiButtonBase
    : Element,
        IPointerDown,
        IPointerUp,
        IPointerClick,
        IPointerEnter,
        IPointerExit,
        IFocusable
{
    const float DownTime = 0.06f;
    const float UpTime = 0.18f;

    UiButtonBaseDelegate? onClick;
    Timeline? motion;

    public UiButtonStyle Style
    {
        get;
        set => SetLook(ref field, value);
    } = UiButtonStyle.Light;

    /// <summary>False makes it deaf without changing its look.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Asked when it is pressed and does nothing: the answer shows in a bubble over it.</summary>
    public Func<string?>? WhyNot { get; set; }

    /// <summary>How far the face is pressed down, from 0 to 1.</summary>
    protected float Sunk { get; private set; }
    protected bool IsHovered { get; private set; }
    protected bool ShowsFocus { get; private set; }

    /// <summary>The player has the pointer or the keys on it.</summary>
    public bool IsLookedAt => IsHovered || ShowsFocus;

    public bool RespondsToInteraction => IsInteractable && onClick != null && IsEnabledInHierarchy;

    public bool TakesFocus => RespondsToInteraction;

    public virtual bool IsFirstChoice => Style == UiButtonStyle.Sun;

    protected UiButtonBase(string name)
        : base(name)
    {
        CatchesPointer = true;
    }

    public void AddClickListener(UiButtonBaseDelegate listener) => onClick += listener;

    public void RemoveClickListener(UiButtonBaseDelegate listener) => onClick -= listener;

    public void RemoveAllClickListeners() => onClick = null;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!RespondsToInteraction)
            return;
        Sink(1, DownTime, Ease.OutQuad);
        Sounds.Play(Style.Sound);
        TapticFeedbackService.Instance.Impact(Style.Feedback);
    }

    public virtual void OnPointerUp(PointerEvent pointer) => Sink(0, UpTime, Ease.OutBack);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!RespondsToInteraction)
        {
            if (WhyNot?.Invoke() is { } reason)
                Tooltip.Show(this, reason);
            return;
        }
        if (Style.Pitch != 0)
            Sounds.Play(Style.Sound, pitch: Style.Pitch);
        onClick!(this);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        IsHovered = true;
        Redraw();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        IsHovered = false;
        Redraw();
    }

    public void OnFocus(bool has, bool byKeys)
    {
        ShowsFocus = has && byKeys;
        Redraw();
    }

    /// <summary>Whatever draws the eye to it rests while it can't be used.</summary>
    protected override void EnabledChanged()
    {
        base.EnabledChanged();
        // Each of them may put its resting pose among the behaviours, or take it away.
        for (var i = Behaviours.Count - 1; i >= 0; i--)
            if (Behaviours[i] is UiAnimation animation)
                animation.Toggle(animation.Active);
    }

    /// <summary>The face moves to another depth.</summary>
    protected virtual void FaceMoved() => Redraw();

    void Sink(float to, float seconds, EaseFunction ease)
    {
        if (Sunk == to && motion is not { IsRunning: true })
            return;
        motion?.Stop();
        motion = Timeline.In(Host.Current.Scope);
        motion.Unscaled = true;
        motion.Then(Tweens.Float(() => Sunk, to, seconds, SetSunk).By(ease));
    }

    void SetSunk(float value)
    {
        Sunk = value;
        FaceMoved();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        motion?.Stop();
        onClick = null;
    }
}
