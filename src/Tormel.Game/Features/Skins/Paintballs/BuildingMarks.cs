using SkiaSharp;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>A short bar for each building: full, on the way or still to come.</summary>
sealed class BuildingMarks : Element
{
    const float BarWidth = 76;
    const float Gap = 16;
    const float BarHeight = 26;

    int full;
    int count;
    float next;

    public BuildingMarks()
        : base("marks") { }

    /// <param name="share">How full the next one is.</param>
    public void Show(int full, int count, float share)
    {
        (this.full, this.count, next) = (full, count, share);
        SizeDelta = new(count * (BarWidth + Gap) - Gap, BarHeight);
        Redraw();
    }

    protected override float Bleed => 40;

    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        // Dark bars would be lost in the night.
        var empty = theme.IsDark() ? Color.Lerp(theme.Surface, Color.White, 0.25f) : theme.Surface;
        for (var i = 0; i < count; i++)
        {
            var box = Shapes.Box(i * (BarWidth + Gap), 0, BarWidth, BarHeight);
            Shades.Badge(canvas, box, BarHeight / 2);
            canvas.FillBox(box, BarHeight / 2, empty);
            var share =
                i < full ? 1
                : i == full ? next
                : 0;
            if (share <= 0)
                continue;
            var style = share >= 1 ? theme.Mint : theme.Violet;
            var inside = Shapes.Box(box.Left + 4, box.Top + 4, BarWidth - 8, BarHeight - 8);
            inside.Right = inside.Left + Math.Max(inside.Height, inside.Width * share);
            canvas.FillBox(inside, inside.Height / 2, style.Top, style.Face);
        }
    }
}
