/*
 * Lays an icon and a counting number out in a row that fills the chip and decides its width, so
 * the chip grows with its number. Only when an action is given does it get a plus and a click
 * listener. Draw paints the shadow, the face and, when focused, a ring.
 */
using SkiaSharp;
using Tormel.Game.Base.Themes;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A round white plate with an icon and a number: what the player owns.</summary>
public sealed class Chip : UiButtonBase, IGround
{
    readonly Row row;

    public UiIcon Icon { get; }
    public CountingLabel Label { get; }

    /// <param name="amount">What it shows at first.</param>
    /// <param name="more">Where more can be had; gives the chip a plus.</param>
    public Chip(string icon, long amount, float height = 92, Action? more = null)
        : base("chip")
    {
        // The other measures are shares of the height: at 92 the icon is about 72 and the number
        // about 43.
        Height = height;
        Icon = new UiIcon(icon, height * 0.78f);
        Label = new CountingLabel(amount, new(height * 0.47f, FontWeight.Black, Tones.Ink))
        {
            Partner = Icon,
        };
        // Without a plus the number needs more room at the round right end: at 92 about 39 instead
        // of 18.
        row = new Row
        {
            Padding = new(height * 0.11f, 0, more == null ? height * 0.42f : height * 0.2f, 0),
            Spacing = height * 0.1f,
        };
        row.Put(Icon, Label);
        row.Fill();
        this.Put(row);
        if (more == null)
            return;
        row.Put(new Plus(height * 0.56f));
        AddClickListener(_ => more());
    }

    /// <summary>Puts a small line below the number.</summary>
    public void PutBelow(UiLabel line)
    {
        var both = new Column { Across = Align.Center, Spacing = -1 };
        row.Put(both);
        // Has to be read before the label moves into the column, so that the column takes the
        // label's place between icon and plus.
        both.SiblingIndex = Label.SiblingIndex;
        both.Put(Label, line);
    }

    public IThemeConfig Theme => Tones.GroundOf(this)?.Theme ?? Configs.Theme;

    /// <summary>A chip with nothing behind it never changes.</summary>
    Color Face
    {
        get
        {
            var theme = Theme;
            var face = IsEnabledInHierarchy ? theme.Surface : theme.Off.Face;
            // Pressing and hovering add up: fully sunk at 1 and hovered, the face is 0.65 of the
            // way to the lip colour.
            return Color.Lerp(face, theme.Lip, 0.45f * Sunk + (IsHovered && TakesFocus ? 0.2f : 0));
        }
    }

    protected override float Bleed => 48;

    protected override Vector2 Measure(float width) => row.Needs();

    /// <summary>
    /// Measure relies on the row's needs, so a change in there has to be passed on.
    /// </summary>
    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Chip(canvas, box, Size.Y / 2);
        canvas.FillBox(box, Size.Y / 2, Face);
        if (ShowsFocus)
            canvas.DrawFocus(box, Size.Y / 2);
    }

    sealed class Plus : Element
    {
        public Plus(float size)
        {
            SizeDelta = new(size);
            this.Put(new UiIcon("plus", size * 0.62f, Tones.White));
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), Size.X * 0.36f, Tones.Mint.Now());
    }
}
