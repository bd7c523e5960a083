/*
 * Draws a row of dots from the pager's offset and redraws at each scroll, so the long dot glides
 * along with the pages.
 */
using SkiaSharp;

namespace Tormel.Game.Ui.Screens;

/// <summary>A dot for each page; that of the page in sight is long and violet.</summary>
public sealed class PagerDots : Element
{
    const float Dot = 20;
    const float Gap = 16;
    const float Long = 52;

    readonly Pager pager;

    public PagerDots(Pager pager)
        : base("dots")
    {
        this.pager = pager;
        pager.Scrolled += Redraw;
    }

    /// <summary>
    /// Three pages need 124: two dots of 20, one of 52 and two gaps of 16.
    /// </summary>
    protected override Vector2 Measure(float width) =>
        new(pager.Count * (Dot + Gap) - Gap + Long - Dot, Dot);

    protected override void Draw(SKCanvas canvas)
    {
        // The offset in pages; the maximum avoids dividing by a width of zero.
        var place = pager.Offset / Math.Max(1, pager.Size.X);
        var x = 0f;
        for (var page = 0; page < pager.Count; page++)
        {
            // At 1.25, page 1 is 44 long and page 2 is 28. Together they keep the 72 of a long and
            // a short dot, so the row's width holds.
            var nearness = Math.Max(0, 1 - MathF.Abs(place - page));
            var length = float.Lerp(Dot, Long, nearness);
            canvas.FillBox(
                Shapes.Box(x, 0, length, Dot),
                Dot / 2,
                Color.Lerp(Configs.Theme.Lip, Tones.Accent.Now(), nearness)
            );
            x += length + Gap;
        }
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        pager.Scrolled -= Redraw;
    }
}
