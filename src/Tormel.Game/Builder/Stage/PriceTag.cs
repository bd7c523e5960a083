using SkiaSharp;

namespace Tormel.Game.Builder.Stage;

/// <summary>A currency and an amount on a dark plate.</summary>
sealed class PriceTag : Element
{
    readonly UiIcon icon = new("coin", 48);
    readonly UiLabel label = new("", new(46, FontWeight.Black, Tones.White));

    (string, int) shown;

    public PriceTag()
        : base("price")
    {
        SizeDelta = new(190, 62);
        var row = Kit.Row(icon, label);
        row.Spacing = 12;
        this.Put(row.At(new(0.5f)));
    }

    public void Show(string currency, int amount)
    {
        if (shown == (currency, amount))
            return;
        shown = (currency, amount);
        icon.Sprite = currency;
        label.LocalizeTextKey = Kit.Grouped(amount);
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 31, Color.Hex(0x7A1420, 0.5f));
}
