using SkiaSharp;

namespace Tormel.Game.Ui.Buttons;

/// <summary>A white card that can be pressed, with anything on it.</summary>
public class CardButton : UiButtonBase, IGround
{
    const float Radius = 52;
    const float Lip = 10;

    /// <summary>What stands on the card, from left to right.</summary>
    public Row Face { get; } = new() { Padding = new(22, 22, 32, 22), Spacing = 26 };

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
        Face.AnchoredPosition = new(0, -Lip * 0.75f * Sunk);
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Panel(canvas, box, Radius, 0.5f - 0.3f * Math.Clamp(Sunk, 0, 1));
        canvas.FillBox(box with { Bottom = box.Bottom + Lip }, Radius, theme.Lip);
        box.Offset(0, Lip * 0.75f * Sunk);
        canvas.FillBox(box, Radius, IsHovered ? theme.Surface2 : theme.Surface);
        if (ShowsFocus)
            canvas.DrawFocus(box, Radius);
    }
}
