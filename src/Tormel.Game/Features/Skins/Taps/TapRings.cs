/*
 * Draws the burst of rings for one tap, all driven by a single timeline. Play stores the look,
 * place and colour and runs a linear tween from 0 to 1; each step calls Show, which keeps the
 * value in time and asks for a redraw, and Draw works out every ring from it. TapEffectsView
 * reuses these elements and reads IsPlaying to find a free one.
 */
using SkiaSharp;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Taps;

/// <summary>Rings that run outwards from a tap and fade.</summary>
sealed class TapRings : Element
{
    const float Delay = 0.22f;

    TapEffectLook look = new();
    Color color;
    Timeline? playing;
    float time;

    public TapRings()
        : base("tap")
    {
        CatchesPointer = false;
    }

    public bool IsPlaying => playing is { IsRunning: true };

    protected override float Bleed => look.Radius * 1.3f;

    public void Play(TapEffectLook look, Vector2 place, Color color)
    {
        this.look = look;
        this.color = color;
        Position = new(place, 0);
        // A reused element may still be running, and two timelines would both write time.
        playing?.Stop();
        playing = Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Float(0, 1, look.Seconds, Show).By(Ease.Linear));
    }

    void Show(float time)
    {
        this.time = time;
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        for (var i = 0; i < look.Rings; i++)
        {
            var delay = i * Delay;
            var share = (time - delay) / (1 - delay);
            if (share is <= 0 or >= 1)
                continue;
            var radius = look.Radius * Ease.OutCubic(share);
            var fade = (1 - share) * (1 - share);
            canvas.DrawCircle(
                0,
                0,
                radius,
                Paints.Line(Color.White.WithAlpha(0.9f * fade), 9 * (1 - share) + 2)
            );
            canvas.DrawCircle(
                0,
                0,
                radius * 0.86f,
                Paints.Line(color.WithAlpha(0.8f * fade), 5 * (1 - share) + 1)
            );
        }
    }
}
