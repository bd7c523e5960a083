/*
 * Turns presses, drags and arrow keys into a value for the inherited Bar, then draws a knob at
 * that place. All three go through Set, which clamps, stores and reports; writing Value directly
 * moves the knob but raises no Changed.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Bars;

/// <summary>A bar that the player sets with a knob.</summary>
public sealed class Slider : Bar, IPointerDown, IDrag, IFocusable
{
    const float Knob = 72;

    bool showsFocus;

    public event Action<float>? Changed;

    public bool TakesFocus => IsEnabledInHierarchy;

    public Slider(float value = 0)
        : base(value) => CatchesPointer = true;

    public void OnPointerDown(PointerEvent pointer) => OnDrag(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        var rect = ScreenRect;
        // With the left edge at 100 and a width of 400, a pointer at 300 gives 0.5. The least
        // width of 1 prevents division by zero.
        Set((pointer.Position.X - rect.MinX) / Math.Max(1, rect.Width));
    }

    public void OnFocus(bool has, bool byKeys)
    {
        showsFocus = has && byKeys;
        Redraw();
    }

    public bool OnKeys(Engine.Input.Keyboard keyboard)
    {
        var step =
            keyboard.Repeated(Engine.Input.Key.Left) ? -0.1f
            : keyboard.Repeated(Engine.Input.Key.Right) ? 0.1f
            : 0;
        if (step != 0)
            Set(Value + step);
        // True tells that an arrow was used, even where the value is already at its end.
        return step != 0;
    }

    protected override float Bleed => Knob;

    protected override void Draw(SKCanvas canvas)
    {
        base.Draw(canvas);
        var at = new SKPoint(Size.X * Value, Size.Y / 2);
        var knob = Shapes.Box(at.X - Knob / 2, at.Y - Knob / 2, Knob, Knob);
        Shades.Badge(canvas, knob, Knob / 2);
        canvas.FillBox(knob, Knob / 2, Color.White);
        if (showsFocus)
            canvas.DrawFocus(knob, Knob / 2);
    }

    void Set(float value)
    {
        if (!IsEnabledInHierarchy)
            return;
        // Bar's setter doesn't clamp, so a step from 0.95 to 1.05 is cut to 1 here.
        Value = Math.Clamp(value, 0, 1);
        Changed?.Invoke(Value);
    }
}
