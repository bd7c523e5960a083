using SkiaSharp;

namespace Tormel.Game.Base.Ui.Bars;

/// <summary>
/// A way with things at points of it, level or upright: <c>new MilestoneBar(0.4f).Put(0.5f, tile)</c>. What is reached stands
/// on a filled point.
/// </summary>
public sealed class MilestoneBar : Element
{
    const float Thickness = 36;
    const float Point = 56;

    readonly bool isUpright;
    readonly List<float> points = [];
    Timeline? filling;

    /// <summary>From 0 to 1; an upright one fills downwards, as lists are read.</summary>
    public float Value
    {
        get;
        set => SetLook(ref field, Math.Clamp(value, 0, 1));
    }

    public MilestoneBar(float value = 0, bool isUpright = false)
        : base("milestones")
    {
        this.isUpright = isUpright;
        Value = value;
    }

    /// <param name="share">Where on the way, from 0 to 1.</param>
    /// <param name="thing">Stands over the point, or to its right; null leaves the point alone.</param>
    /// <param name="away">From the middle of the line to the middle of the thing.</param>
    public MilestoneBar Put(float share, Element? thing = null, float away = 0)
    {
        points.Add(share);
        if (thing != null)
            this.Put(
                isUpright
                    ? thing.At(new(0.5f, 1 - share), away)
                    : thing.At(new(share, 0.5f), 0, away)
            );
        Redraw();
        return this;
    }

    public void FillTo(float to, float seconds = 0.6f)
    {
        filling?.Stop();
        filling = Timeline.In(Host.Current.Scope);
        filling.Then(
            Tweens.Float(() => Value, to, seconds, value => Value = value).By(Ease.OutSine)
        );
    }

    protected override float Bleed => Point;

    protected override Vector2 Measure(float width) =>
        isUpright ? new(Point, 600) : new(800, Point);

    protected override void Draw(SKCanvas canvas)
    {
        canvas.FillBox(Along(0, 1, Thickness), Thickness / 2, Configs.Theme.Well);
        if (Value > 0)
            canvas.FillBox(
                Along(0, Value, Thickness - 10),
                Thickness / 2 - 5,
                Configs.Theme.Azure.Top,
                Configs.Theme.Azure.Face,
                sideways: !isUpright
            );
        foreach (var share in points)
        {
            var isReached = share <= Value + 0.0001f;
            var spot = PlaceOf(share);
            var box = Shapes.Box(spot.X - Point / 2, spot.Y - Point / 2, Point, Point);
            Shades.Badge(canvas, box, Point / 2);
            canvas.FillBox(box, Point / 2, Configs.Theme.Surface);
            canvas.FillBox(
                box.Inset(8),
                Point / 2 - 8,
                isReached ? Tones.Azure.Now() : Configs.Theme.Well
            );
        }
    }

    Vector2 PlaceOf(float share) =>
        isUpright ? new(Size.X / 2, Size.Y * share) : new(Size.X * share, Size.Y / 2);

    SKRect Along(float from, float to, float thickness)
    {
        var (start, end) = (PlaceOf(from), PlaceOf(to));
        var half = thickness / 2;
        // The round ends reach as far beyond the way as the line is thick.
        return new(start.X - half, start.Y - half, end.X + half, end.Y + half);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        filling?.Stop();
    }
}
