/*
 * Lays a slanted stripe over the node and lets the inherited loop run its Share from 0 to 1. The
 * stripe draws itself from Share alone and nothing at either end, so it is gone between sweeps.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Attention;

/// <summary>A stripe of light that runs over a button now and then.</summary>
public sealed class UiGlint : UiAnimation
{
    readonly Stripe stripe = new();

    protected override void OnCreate()
    {
        stripe.SetParent(Node, keepWorld: false);
        stripe.Fill();
    }

    protected override void Build(Timeline round, RestPose rest) =>
        round
            .Wait(0.9f)
            .Then(Tweens.Float(0, 1, 0.5f, share => stripe.Share = share).By(Ease.Linear));

    protected override void OnDisable()
    {
        // The loop is stopped first; then the stripe is cleared, or a sweep cut off halfway would
        // leave it standing.
        base.OnDisable();
        stripe.Share = 0;
    }

    sealed class Stripe : Element
    {
        public float Share
        {
            get;
            set => SetLook(ref field, value);
        }

        protected override void Draw(SKCanvas canvas)
        {
            if (Share is 0 or 1)
                return;
            var width = Size.Y * 0.6f;
            // On a 300 by 100 button the width is 60 and x runs from -120 to 420, so the slanted
            // stripe starts and ends outside.
            var x = -2 * width + (Size.X + 4 * width) * Share;
            // Clipped before the shift and the skew, which would otherwise move the clip too.
            canvas.ClipBox(Shapes.Box(0, 0, Size.X, Size.Y), Math.Min(64, Size.Y * 0.36f));
            canvas.Translate(x, 0);
            canvas.Skew(-0.4f, 0);
            var clear = Color.White.WithAlpha(0);
            var light = Color.White.WithAlpha(0.55f);
            canvas.FillBox(Shapes.Box(0, 0, width / 2, Size.Y), 0, clear, light, sideways: true);
            canvas.FillBox(
                Shapes.Box(width / 2, 0, width / 2, Size.Y),
                0,
                light,
                clear,
                sideways: true
            );
        }
    }
}
