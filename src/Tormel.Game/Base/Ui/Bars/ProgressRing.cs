/*
 * Draws a track and, over it, an arc whose length follows Value. FillTo moves Value there over
 * time through a timeline that the ring keeps, so that a new fill or the ring's end can stop it.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Bars;

/// <summary>How far something has come, as a ring that fills clockwise from the top, with anything in its middle.</summary>
public sealed class ProgressRing : Element
{
    readonly float thickness;
    Timeline? filling;

    public Tone Tone
    {
        get;
        set => SetLook(ref field, value);
    } = Tones.Violet;

    public Tone Track { get; init; } = Tones.Well;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        set => SetLook(ref field, Math.Clamp(value, 0, 1));
    }

    public ProgressRing(float size, float value = 0, params ReadOnlySpan<Element> middle)
        : base("ring")
    {
        thickness = size * 0.1f;
        SizeDelta = new(size);
        Value = value;
        this.Put(middle);
    }

    public void FillTo(float to, float seconds = 0.3f)
    {
        // Two fills at once would both write Value.
        filling?.Stop();
        filling = Timeline.In(Host.Current.Scope);
        filling.Then(
            Tweens.Float(() => Value, to, seconds, value => Value = value).By(Ease.OutSine)
        );
    }

    protected override void Draw(SKCanvas canvas)
    {
        // A line is drawn half to each side of its path: at size 200 it is 20 thick, and the inset
        // of 10 keeps it inside the box.
        var ring = Shapes.Box(0, 0, Size.X, Size.Y).Inset(thickness / 2);
        canvas.DrawOval(ring, Paints.Line(Track.For(this), thickness));
        // Skia counts angles clockwise from the right, so -90 is the top; a Value of 0.25 sweeps
        // 90 degrees, to the right-hand side.
        if (Value > 0)
            canvas.DrawArc(ring, -90, 360 * Value, false, Paints.Line(Tone.Now(), thickness));
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        // The timeline runs in the host's scope, not the ring's, so it has to be stopped here.
        filling?.Stop();
    }
}
