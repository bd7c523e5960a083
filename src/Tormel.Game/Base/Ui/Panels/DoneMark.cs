using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A tick on a round green ground: this is done.</summary>
public sealed class DoneMark : Element
{
    public DoneMark(float size = 64)
        : base("done")
    {
        SizeDelta = new(size);
        this.Put(Kit.Icon("check", size * 0.6f, Tones.White));
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), Size.X / 2, Tones.Mint.Now());
}
