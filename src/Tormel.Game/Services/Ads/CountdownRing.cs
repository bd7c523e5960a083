using System.Globalization;
using SkiaSharp;
using Tormel.Game.Ui;
using Tormel.Game.Ui.Look;
using Tormel.Game.Ui.Texts;

namespace Tormel.Game.Services.Ads;

/// <summary>A ring that empties, with the seconds left inside.</summary>
sealed class CountdownRing : Element
{
    const float Thickness = 30;

    readonly UiLabel number = Kit.Text("", UiLabelStyle.Celebration, TextAlign.Center);

    public CountdownRing()
        : base("countdown")
    {
        this.Put(number);
        number.Fill();
    }

    public void Show(float left, float of)
    {
        Share = left / of;
        number.Text = Math.Max(1, (int)MathF.Ceiling(left)).ToString(CultureInfo.InvariantCulture);
        Redraw();
    }

    float Share { get; set; } = 1;

    protected override void Draw(SKCanvas canvas)
    {
        var ring = Shapes.Box(0, 0, Size.X, Size.Y).Inset(Thickness / 2);
        canvas.DrawOval(ring, Paints.Line(Tones.Well.Now(), Thickness));
        canvas.DrawArc(ring, -90, 360 * Share, false, Paints.Line(Tones.Violet.Now(), Thickness));
    }
}
