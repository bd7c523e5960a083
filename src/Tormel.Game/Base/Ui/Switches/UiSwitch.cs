/*
 * Keeps an on or off state and draws it as a knob that slides along a track. Clicks and sliding
 * off both end in SetIsToggled, which changes the state at once, lets the knob follow and then
 * raises Toggled. A switch made by Showing takes no pointer itself; its Following behaviour
 * compares it with the outside state at each update.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Switches;

/// <summary>On or off. A click turns it, and so does sliding off it while pressed.</summary>
public sealed class UiSwitch : Element, IPointerDown, IPointerClick, IPointerExit, IFocusable
{
    const float ToggleDuration = 0.18f;
    const float Rim = 8;

    Timeline? motion;
    bool isPointerDown;
    bool showsFocus;
    /// <summary>
    /// Where the knob stands, from 0 for off to 1 for on; it lags behind IsToggled during a motion.
    /// </summary>
    float slide = 1;

    public bool IsToggled { get; private set; } = true;

    /// <summary>It was set, by the player or by code, to whatever value.</summary>
    public event Action<UiSwitch>? Toggled;

    /// <summary>
    /// A switch made by Showing doesn't catch the pointer and so takes no focus either.
    /// </summary>
    public bool TakesFocus => IsEnabledInHierarchy && CatchesPointer;

    public UiSwitch()
        : base("switch")
    {
        SizeDelta = new(156, 88);
        CatchesPointer = true;
    }

    /// <summary>Only shows how something is set, whoever changes it: what it stands on takes the press.</summary>
    public static UiSwitch Showing(Func<bool> isOn)
    {
        var knob = new UiSwitch { CatchesPointer = false };
        // Set without animation, so that it opens in the right state with no sound or tap.
        knob.SetIsToggled(isOn(), animated: false);
        knob.Add(new Following(knob, isOn));
        return knob;
    }

    public void SetIsToggled(bool isToggled, bool animated)
    {
        IsToggled = isToggled;
        // An earlier motion would go on writing slide against the new one.
        motion?.Stop();
        if (animated)
        {
            Sounds.Play(Sound.Button);
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
            motion = Timeline.In(Host.Current.Scope);
            motion.Unscaled = true;
            // Starts from the present slide, so a turn in mid-motion reverses without a jump.
            motion.Then(Tweens.Float(() => slide, isToggled ? 1 : 0, ToggleDuration, Slide));
        }
        else
            Slide(isToggled ? 1 : 0);
        // Raised even when the value is the same as before, and before an animated knob has
        // arrived.
        Toggled?.Invoke(this);
    }

    public void OnPointerDown(PointerEvent pointer) => isPointerDown = IsEnabledInHierarchy;

    public void OnPointerClick(PointerEvent pointer)
    {
        isPointerDown = false;
        if (IsEnabledInHierarchy)
            SetIsToggled(!IsToggled, animated: true);
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        // OnPointerClick clears isPointerDown, so one press can't turn the switch again by a
        // second exit without a new OnPointerDown.
        if (isPointerDown && Host.Current.Pointer.Held)
            OnPointerClick(pointer);
        isPointerDown = false;
    }

    public void OnFocus(bool has, bool byKeys)
    {
        showsFocus = has && byKeys;
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var isOn = IsEnabledInHierarchy ? theme.Mint.Face : theme.Off.Lip;
        canvas.FillBox(box, Size.Y / 2, Color.Lerp(theme.Lip, isOn, slide));
        var knob = Size.Y - 2 * Rim;
        // At 156 by 88 the knob is 72 wide and left runs from 8 to 76, which leaves the same rim
        // of 8 at both ends.
        var left = Rim + (Size.X - 2 * Rim - knob) * slide;
        var round = Shapes.Box(left, Rim, knob, knob);
        new Shadow(4, 10, theme.Shadow.WithAlpha(0.3f)).Draw(canvas, round, knob / 2);
        canvas.FillBox(round, knob / 2, IsEnabledInHierarchy ? Color.White : theme.Off.Face);
        if (showsFocus)
            canvas.DrawFocus(box, Size.Y / 2);
    }

    void Slide(float to)
    {
        slide = to;
        Redraw();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        // The timeline runs in the host's scope, not in the switch's own, so it has to be stopped
        // here.
        motion?.Stop();
    }

    sealed class Following(UiSwitch knob, Func<bool> isOn) : Behaviour
    {
        protected override void OnUpdate()
        {
            // Only a difference is acted on; otherwise each update would restart the motion and
            // its sound.
            if (knob.IsToggled != isOn())
                knob.SetIsToggled(isOn(), animated: true);
        }
    }
}
