/*
 * Draws a faint full ring with a brighter arc over it and turns both, while the icon in the middle
 * stays upright because only the ring carries the spinning behaviour.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.LoadingOverlay;

/// <summary>A block on its way, in a ring that turns.</summary>
public sealed class Spinner : Element
{
    const float DegreesPerSecond = 300;
    const float LineWidth = 18;

    public Spinner(float size = 220)
        : base("spinner")
    {
        SizeDelta = new(size);
        this.Put(new Ring(size), Kit.Icon("logo", size * 0.5f, Tones.White));
    }

    sealed class Ring : Element
    {
        public Ring(float size)
        {
            SizeDelta = new(size);
            Add(new Spinning { Speed = new(0, 0, -DegreesPerSecond) });
        }

        protected override void Draw(SKCanvas canvas)
        {
            // A stroke lies half on each side of its path, so the box shrinks by 9 on each side:
            // 220 becomes 202, and the line stays inside.
            var box = Shapes.Box(0, 0, Size.X, Size.Y).Inset(LineWidth / 2);
            canvas.DrawOval(box, Paints.Line(Color.White.WithAlpha(0.25f), LineWidth));
            canvas.DrawArc(box, -90, 100, false, Paints.Line(Configs.Theme.Sun.Top, LineWidth));
        }
    }
}
