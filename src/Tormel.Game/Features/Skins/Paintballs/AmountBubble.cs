using SkiaSharp;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>The paint that a building still takes, over its roof. Its place is the tip of its tail.</summary>
sealed class AmountBubble : Element, IGround
{
    const float Tail = 24;
    const float BoxHeight = 84;
    public const float FullHeight = BoxHeight + Tail;

    readonly UiLabel label = Kit.Text("", new(46, FontWeight.Black, Tones.Ink));
    readonly Row row;

    public AmountBubble()
        : base("amount")
    {
        row = Kit.Row(Kit.Icon("paint/ball", 74), label);
        row.Padding = new(10, 0, 32, 0);
        row.Spacing = 10;
        this.Put(row.At(new(0.5f, 1)).PivotAt(0.5f, 1));
        row.Height = BoxHeight;
        Height = FullHeight;
    }

    // White by day and by night, as it floats in the sky.
    public Color Ink => Color.Hex(0x2A2257);
    public Color Ink2 => Ink;

    /// <summary>At 0 there is nothing to say.</summary>
    public long Amount
    {
        get;
        set
        {
            field = value;
            label.LocalizeTextKey = Kit.Grouped(value);
            Active = value > 0;
        }
    }

    protected override float Bleed => 60;

    protected override Vector2 Measure(float width) => row.Needs();

    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y - Tail);
        Shades.Chip(canvas, box, box.Height / 2);
        using var tail = new SKPathBuilder();
        tail.MoveTo(box.MidX - 18, box.Bottom - 3);
        tail.LineTo(box.MidX + 18, box.Bottom - 3);
        tail.LineTo(box.MidX, Size.Y);
        tail.Close();
        using var path = tail.Detach();
        canvas.DrawPath(path, Paints.Fill(Color.White));
        canvas.FillBox(box, box.Height / 2, Color.White);
    }
}
