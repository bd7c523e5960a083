/*
 * Show puts a single bubble on the foreground canvas above an element, plays its entrance, waits,
 * fades it out and destroys it. The bubble measures itself from its label, with extra height for
 * the arrow that Draw adds below the box.
 */
using SkiaSharp;

namespace Tormel.Game.Ui.Panels;

/// <summary>A dark bubble that explains something for a moment.</summary>
public sealed class Tooltip : Element, IGround
{
    const float Arrow = 26;
    const float Seconds = 2.5f;

    readonly UiLabel label;

    /// <summary>
    /// White, since the bubble is dark and its text takes its colour from here.
    /// </summary>
    public Color Ink => Color.White;
    public Color Ink2 => Color.White;

    /// <summary>Shows it over an element; the next one takes its place.</summary>
    public static void Show(Element over, string text)
    {
        // The old bubble is found by the name that the constructor gives, so the two must match.
        var layer = CanvasRoot;
        (layer.Find("tooltip") as Tooltip)?.Destroy();
        var tip = new Tooltip(text);
        tip.SetParent(layer, keepWorld: false);
        var rect = over.ScreenRect;
        // Keeps the bubble 24 from the column's sides: one 400 wide has a half of 224, so over an
        // element centred at 100 it stands at 224.
        var half = tip.Size.X / 2 + 24;
        var x = Math.Clamp(rect.Center.X, half, Screen.ColumnWidth - half);
        tip.Position = new(x, rect.MaxY + 20, 0);
        Entrance.Play(Host.Current.Scope, new EntranceRow(0, tip, 20));
        Timeline
            .In(Host.Current.Scope)
            .Wait(Seconds)
            .Then(Tweens.Alpha(tip, 0, 0.3f))
            .OnComplete(tip.Destroy);
    }

    static InterfaceRoot CanvasRoot => Views.CanvasView.RootOf(Views.CanvasLayer.Foreground);

    Tooltip(string text)
        : base("tooltip")
    {
        Pivot = new(0.5f, 0);
        label = Kit.Text(text, UiLabelStyle.Caption, TextAlign.Center);
        label.Wraps = true;
        // A text 300 wide gets 304 and stays on one line; one of 900 gets 560 and wraps, with the
        // height measured for that width.
        label.SizeDelta = new(Math.Min(label.Needs().X + 4, 560), label.Needs(560).Y);
        // Moved by half the arrow, to sit in the middle of the box and not of the whole bubble.
        this.Put(label.At(new(0.5f, 0.5f), y: Arrow / 2));
    }

    protected override Vector2 Measure(float width) => label.Needs() + new Vector2(72, 56 + Arrow);

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y - Arrow);
        var color = Color.Hex(0x2A2257);
        Shades.Chip(canvas, box, 36);
        canvas.FillBox(box, 36, color);
        using var tip = new SKPathBuilder();
        // Starts 1 inside the box so that no seam shows between box and arrow.
        tip.MoveTo(Size.X / 2 - Arrow, box.Bottom - 1);
        tip.LineTo(Size.X / 2 + Arrow, box.Bottom - 1);
        tip.LineTo(Size.X / 2, Size.Y);
        tip.Close();
        using var path = tip.Detach();
        canvas.DrawPath(path, Paints.Fill(color));
    }
}
