using SkiaSharp;

namespace Tormel.Game.Base.Ui.Bars;

/// <summary>How far something has come: a sunken track and a fill that runs from one colour to another.</summary>
public class Bar : Element
{
    const float Rim = 5;

    float value;
    Timeline? filling;

    public Tone From { get; set; } = (theme, _) => theme.Azure.Top;
    public Tone To { get; set; } = (theme, _) => theme.Azure.Face;
    public Tone Track { get; init; } = Tones.Well;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            filling?.Stop();
            Set(value);
        }
    }

    public Bar(float value = 0)
        : base("bar")
    {
        this.value = value;
    }

    /// <summary>Fills or empties to another value.</summary>
    public void FillTo(float to, float seconds = 0.3f)
    {
        filling?.Stop();
        filling = Timeline.In(Host.Current.Scope);
        filling.Then(Tweens.Float(() => value, to, seconds, Set).By(Ease.OutSine));
    }

    protected override Vector2 Measure(float width) => new(300, 44);

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        canvas.FillBox(box, Size.Y / 2, Track.For(this));
        if (value <= 0)
            return;
        var fill = box.Inset(Rim);
        // The colours belong to places on the bar, so the fill is a window on the whole run of them.
        canvas.Save();
        canvas.ClipBox(
            fill with
            {
                Right = fill.Left + Math.Max(fill.Height, fill.Width * Math.Min(1, value)),
            },
            fill.Height / 2
        );
        if (IsEnabledInHierarchy)
            canvas.FillBox(fill, 0, From.For(this), To.For(this), sideways: true);
        else
            canvas.FillBox(fill, 0, Configs.Theme.Off.Text.WithAlpha(0.5f));
        canvas.Restore();
        DrawSheen(canvas, fill);
    }

    void DrawSheen(SKCanvas canvas, SKRect fill)
    {
        var width = Math.Max(fill.Height, fill.Width * Math.Min(1, value)) - fill.Height * 0.8f;
        var line = Shapes.Box(
            fill.Left + fill.Height * 0.4f,
            fill.Top + fill.Height * 0.18f,
            Math.Max(0, width),
            fill.Height * 0.2f
        );
        canvas.FillBox(line, line.Height / 2, Color.White.WithAlpha(0.43f));
    }

    void Set(float to)
    {
        value = to;
        Redraw();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        filling?.Stop();
    }
}
