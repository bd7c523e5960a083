/*
 * Draws a pressable card whose row of content moves with it. When Sunk changes, the base class
 * calls FaceMoved, which shifts the row and asks for a redraw; Draw then shifts the card by the
 * same amount, so both stay together.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Buttons;

/// <summary>A white card that can be pressed, with anything on it.</summary>
public class CardButton : UiButtonBase, IGround
{
    const float Radius = 52;
    const float Lip = 10;

    /// <summary>What stands on the card, from left to right.</summary>
    public Row Face { get; } = new() { Padding = new(22, 22, 32, 22), Spacing = 26 };

    public Color Ink => IsEnabledInHierarchy ? Configs.Theme.Ink : Configs.Theme.Off.Text;
    public Color Ink2 => IsEnabledInHierarchy ? Configs.Theme.Ink2 : Configs.Theme.Off.Text;

    public CardButton(params ReadOnlySpan<Element> face)
        : base("card")
    {
        Face.Fill();
        Face.Put(face);
        this.Put(Face);
    }

    protected override float Bleed => 70;

    protected override Vector2 Measure(float width) => Face.Needs();

    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void FaceMoved()
    {
        // Anchored positions count upwards and the canvas downwards, hence the minus here and the
        // plus in Draw: at Sunk 1 both move 10 * 0.75 = 7.5 down.
        Face.AnchoredPosition = new(0, -Lip * 0.75f * Sunk);
        Redraw();
    }

    /// <summary>A coloured line around the card, for one that stands out from others.</summary>
    protected void Frame(SKCanvas canvas, Color color, float width) =>
        canvas.Outline(Shapes.Box(0, Lip * 0.75f * Sunk, Size.X, Size.Y), Radius, color, width);

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        var foot = Size.Y + Lip;
        var box = Shapes.Box(0, Lip * 0.75f * Sunk, Size.X, Size.Y);
        var (face, lip) = (IsHovered ? theme.Surface2 : theme.Surface, theme.Lip);
        if (!IsEnabledInHierarchy)
            (face, lip) = (theme.Off.Top, theme.Off.Lip);
        // The shadow goes from 0.5 at rest to 0.2 when pressed; the clamp is needed because the
        // release eases with OutBack, which carries Sunk below 0.
        Shades.Panel(canvas, box, Radius, 0.5f - 0.3f * Math.Clamp(Sunk, 0, 1));
        canvas.FillBox(box with { Bottom = foot }, Radius, lip);
        canvas.FillBox(box, Radius, face);
        if (ShowsFocus)
            canvas.DrawFocus(box, Radius);
    }
}
