/*
 * Gives its subclasses a white plate whose width follows the icon and label in its row. They write
 * into Label, call Jump to draw the eye to a change, and run their own timelines in Scope.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A round white plate over the sky with an icon and a few words, which jumps when they change.</summary>
public abstract class Plate : Element, IGround
{
    readonly Row row = new() { Padding = new(26, 0, 32, 0), Spacing = 14 };

    public Color Ink => Configs.Theme.Ink;
    public Color Ink2 => Configs.Theme.Ink2;

    protected UiLabel Label { get; } = new("", UiLabelStyle.SmallNumber);

    protected Scope Scope { get; } = Host.Current.Scope.Child("plate");

    protected Plate(string icon)
        : base("plate")
    {
        Height = 76;
        row.Fill();
        row.Put(new UiIcon(icon, 46, Tones.Accent), Label);
        this.Put(row);
    }

    /// <summary>
    /// Shrinks the plate by up to a fifth for a moment.
    /// </summary>
    protected void Jump(float seconds = 0.2f) =>
        Timeline
            .In(Scope)
            .Then(Tweens.PunchScale(this, new Vector3(-0.2f, -0.2f, 0), seconds, 0, 0));

    protected override float Bleed => 48;

    protected override Vector2 Measure(float width) => row.Needs();

    /// <summary>
    /// A longer or shorter text changes the row's needs, on which Measure relies.
    /// </summary>
    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Chip(canvas, box, Size.Y / 2);
        canvas.FillBox(box, Size.Y / 2, Configs.Theme.Surface);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        // Ends the timelines begun in this scope, so that none goes on moving a plate that is
        // gone.
        Scope.End();
    }
}
