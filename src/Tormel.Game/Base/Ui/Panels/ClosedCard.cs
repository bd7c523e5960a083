/*
 * Builds a row from a lock tile and a column with the title above the reason. It adds no click
 * listener. Both the card and the tile read the theme while drawing, so they take on its present
 * colours at the next draw.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A flat, pale row for something that isn't open yet.</summary>
public sealed class ClosedCard : Row, IGround
{
    public ClosedCard(string title, string reason)
    {
        Padding = new(22, 22);
        Spacing = 30;
        Along = Align.Start;
        var why = Kit.Caption(reason);
        why.Wraps = true;
        var texts = Kit.Column(Kit.Text(title, new(44, FontWeight.Black, Tones.Ink2)), why);
        texts.Across = Align.Start;
        texts.Spacing = 14;
        // The texts take the width the tile leaves, and a long reason wraps within it.
        this.Put(new LockTile(), texts.Growing());
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var surface = Configs.Theme.Surface;
        canvas.FillBox(box, 48, surface.WithAlpha(0.62f));
        canvas.Outline(box, 48, surface.WithAlpha(0.9f), 4);
    }

    sealed class LockTile : Element
    {
        public LockTile()
        {
            SizeDelta = new(116);
            this.Put(Kit.Icon("lock", 62, Tones.Mute));
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(
                Shapes.Box(0, 0, Size.X, Size.Y),
                34,
                Configs.Theme.Lip.WithAlpha(0.75f)
            );
    }
}
