using SkiaSharp;

namespace Tormel.Game.Builder.Stage;

/// <summary>Stars that twinkle around a new thing, until it is used or for a few seconds.</summary>
sealed class Glitter : Element
{
    const float Seconds = 3;
    static readonly SKPath star = SKPath.ParseSvgPathData(Burst.Star);

    static readonly Vector2[] places =
    [
        new(0.28f, 0.42f),
        new(0.7f, 0.36f),
        new(0.5f, 0.24f),
        new(0.36f, 0.66f),
        new(0.66f, 0.62f),
    ];

    readonly Color color;
    float time;

    public Glitter(bool isYellow)
        : base("glitter")
    {
        color = Color.Hex(isYellow ? 0xFFD95Cu : 0xFFFFFFu);
        Fill();
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Float(0, Seconds, Seconds, now => SetLook(ref time, now)).By(Ease.Linear))
            .OnComplete(Destroy);
    }

    protected override void Draw(SKCanvas canvas)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var light = MathF.Sin((time * 1.3f + i * 0.37f) % 1 * MathF.PI);
            canvas.Save();
            canvas.Translate(places[i].X * Size.X, places[i].Y * Size.Y);
            canvas.Scale(light * 1.2f);
            canvas.DrawPath(star, Paints.Fill(color.WithAlpha(light)));
            canvas.Restore();
        }
    }
}
