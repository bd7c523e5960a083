using Tormel.Engine.Input;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>Paint flows as long as it is held, by the pointer or a key.</summary>
sealed class PaintButton : UiButton, IFocusable
{
    readonly UiLabel amount;
    bool isPressed;
    bool hasKey;

    /// <summary>Somebody holds it and may.</summary>
    public bool IsButtonClicked =>
        (isPressed && Host.Current.Pointer.Held || hasKey) && RespondsToInteraction && Active;

    public PaintButton()
        : base(Icon("paint/ball", 150), Words(out var amount))
    {
        this.amount = amount;
        Style = UiButtonStyle.Sun;
        Inset = 48;
        // What it does it does while it is held.
        AddClickListener(static _ => { });
    }

    public long Amount
    {
        set => amount.LocalizeTextKey = Grouped(value);
    }

    /// <summary>A press that began while something lay over it counts for it from now on.</summary>
    public void TakeOver() => isPressed = ScreenRect.Contains(Host.Current.Pointer.Position);

    /// <summary>Lets go of it, whoever still has a finger there.</summary>
    public void Release() => isPressed = hasKey = false;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        isPressed = RespondsToInteraction;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        isPressed = false;
    }

    bool IFocusable.OnKeys(Keyboard keyboard)
    {
        if (keyboard.Pressed(Key.Space) || keyboard.Pressed(Key.Enter))
            hasKey = true;
        hasKey &= keyboard.Held(Key.Space) || keyboard.Held(Key.Enter);
        return hasKey;
    }

    void IFocusable.OnFocus(bool has, bool byKeys)
    {
        OnFocus(has, byKeys);
        hasKey &= has;
    }

    static Column Words(out UiLabel amount)
    {
        amount = Text("", new(46, FontWeight.Bold, Tones.Ink), TextAlign.Center);
        var words = Column(
            Text(
                Localization.KeyPaintballsScreenFill,
                new(52, FontWeight.Black, Tones.Ink),
                TextAlign.Center
            ),
            amount
        );
        words.Spacing = 8;
        return words;
    }
}
