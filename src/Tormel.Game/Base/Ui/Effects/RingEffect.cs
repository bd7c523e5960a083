using SkiaSharp;

namespace Tormel.Game.Base.Ui.Effects;

/// <summary>Two rings that run outwards and fade, with sparks between them.</summary>
[ViewAsset("RingEffect")]
public sealed class RingEffect : EffectView
{
    const float FirstRing = 0.5f;
    const float SecondRing = 0.6f;
    const float SecondDelay = 0.12f;

    readonly Rings rings = new();

    protected override float Duration => SecondRing + SecondDelay;

    protected override Node CreateNode(string name) => new Element(name);

    protected override void Make() => rings.SetParent(Node, keepWorld: false);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        rings.Color = entity.hasEffectColor ? entity.effectColor.Value : Color.White;
        Timeline
            .In(Scope)
            .Then(Tweens.Float(0, Duration, Duration, time => rings.Time = time).By(Ease.Linear));
    }

    sealed class Rings : Element
    {
        const int Sparks = 30;
        const float Radius = 180;

        public Color Color { get; set; }

        public float Time
        {
            get;
            set => SetLook(ref field, value);
        }

        protected override float Bleed => Radius * 2;

        protected override void Draw(SKCanvas canvas)
        {
            Draw(canvas, Time / FirstRing, Radius);
            Draw(canvas, (Time - SecondDelay) / SecondRing, Radius * 1.4f);
            var share = Math.Min(1, Time / FirstRing);
            for (var i = 0; i < Sparks; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                var reach = Radius * Ease.OutCubic(share) * (0.6f + i % 7 * 0.15f);
                var paint = Paints.Fill(Color.WithAlpha(Color.A * (1 - share)));
                canvas.DrawCircle(cos * reach, sin * reach, 7, paint);
            }
        }

        /// <summary>A quarter of its time it gets stronger, then it fades.</summary>
        void Draw(SKCanvas canvas, float share, float radius)
        {
            if (share is <= 0 or >= 1)
                return;
            var alpha = share < 0.25f ? 0.3f + 0.7f * share / 0.25f : (1 - share) / 0.75f;
            var line = Paints.Line(Color.WithAlpha(Color.A * alpha), 16 * (1 - share) + 2);
            canvas.DrawCircle(0, 0, radius * Ease.OutQuad(share), line);
        }
    }
}
