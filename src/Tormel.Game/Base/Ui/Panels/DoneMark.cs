using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A tick on a round green ground: this is done.</summary>
public sealed class DoneMark : Element
{
    const float Rim = 5;

    readonly bool hasRim;

    /// <param name="hasRim">It lies on a picture, which may be green as well.</param>
    public DoneMark(float size = 64, bool hasRim = false)
        : base("done")
    {
        this.hasRim = hasRim;
        SizeDelta = new(size);
        this.Put(Kit.Icon("check", size * 0.6f, Tones.White));
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        if (hasRim)
        {
            Shades.Badge(canvas, box, Size.X / 2);
            canvas.FillBox(box, Size.X / 2, Color.White);
            box = box.Inset(Rim);
        }
        canvas.FillBox(box, box.Width / 2, Tones.Mint.Now());
    }
}
