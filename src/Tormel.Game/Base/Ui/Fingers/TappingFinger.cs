using SkiaSharp;

namespace Tormel.Game.Base.Ui.Fingers;

/// <summary>A hand that shows what to do. The element's place is the tip of its finger.</summary>
public sealed class TappingFinger : Element
{
    const string Lifted = "finger-up";
    const string Pressed = "finger-down";
    const float RippleSeconds = 0.45f;
    const float RippleRadius = 95;

    /// <summary>How far below its tip the hand leaves no room for words. Only the cuff reaches further, beside their tail.</summary>
    const float Reach = 170;

    static readonly Vector2 size = new(185, 222);

    /// <summary>Where the tip is in the picture, from its lower left corner.</summary>
    static readonly Vector2 tip = new(0.47f, 0.965f);

    readonly Picture hand = new(Lifted) { SizeDelta = size, Pivot = tip };
    readonly Ripple ripple = new();

    /// <summary>The finger rests on what it points at.</summary>
    public bool IsDown => hand.Sprite == Pressed;

    public TappingFinger()
        : base("finger")
    {
        SizeDelta = Vector2.Zero;
        hand.LocalRotation = Rotations.FromEuler(0, 0, 18);
        this.Put(ripple, hand);
        Alpha = 0;
    }

    protected override float Bleed => 300;

    /// <summary>A place together with the hand that points at its middle: words beside both cover neither.</summary>
    public static Rect WithHand(Rect place)
    {
        var low = Math.Min(place.MinY, place.Center.Y - Reach);
        return place with { Y = low, Height = place.MaxY - low };
    }

    /// <summary>One tap on a timeline: the hand comes, presses, lets go and goes.</summary>
    /// <param name="addWay">What it does while it presses, such as a drag.</param>
    public Timeline Tap(Timeline timeline, Action<Timeline>? addWay = null)
    {
        timeline
            .Then(Lift)
            .Then(() => LocalScale = Vector3.One)
            .Wait(0.5f)
            .Then(Tweens.Alpha(this, 1, 0.2f))
            .Wait(0.1f)
            .Then(Press)
            .Then(Tweens.Scale(this, 0.9f, 0.1f))
            .Wait(0.1f);
        addWay?.Invoke(timeline);
        return timeline
            .Then(Lift)
            .Then(Tweens.Scale(this, 1, 0.1f))
            .Wait(0.1f)
            .Then(Tweens.Alpha(this, 0, 0.2f));
    }

    public void Lift() => hand.Sprite = Lifted;

    public void Press()
    {
        hand.Sprite = Pressed;
        ripple.Start();
    }

    /// <summary>A ring that runs from the tip, so that a press is seen at a glance.</summary>
    sealed class Ripple : Element
    {
        float share = 1;
        Timeline? motion;

        protected override float Bleed => RippleRadius + 10;

        public void Start()
        {
            motion?.Stop();
            motion = Timeline.In(Host.Current.Scope);
            motion.Unscaled = true;
            motion.Then(
                Tweens
                    .Float(0, 1, RippleSeconds, value =>
                    {
                        share = value;
                        Redraw();
                    })
                    .By(Ease.OutQuad)
            );
        }

        protected override void Draw(SKCanvas canvas)
        {
            if (share >= 1)
                return;
            var line = Paints.Line(Color.White.WithAlpha(1 - share), 14 * (1 - share) + 3);
            canvas.DrawCircle(0, 0, 24 + (RippleRadius - 24) * share, line);
        }

        protected override void Destroyed()
        {
            base.Destroyed();
            motion?.Stop();
        }
    }
}
