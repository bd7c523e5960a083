/*
 * Draws a ring of beams and a glow about the middle of a square element, while a behaviour spins
 * it. Strength starts at 0, where Draw leaves at once, so nothing shows until LightUp raises it to
 * 1, redrawing at each step.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Celebration;

/// <summary>Beams of light that turn slowly behind something precious.</summary>
public sealed class LightRays : Element
{
    const int Beams = 12;
    const float DegreesPerSecond = 8;

    const float LightUpSeconds = 0.5f;

    static readonly Color warm = Color.Hex(0xFFF3C4);

    float strength;

    public LightRays(float radius = 760)
        : base("rays")
    {
        SizeDelta = new(2 * radius);
        Add(new Spinning { Speed = new(0, 0, DegreesPerSecond) });
    }

    protected override bool IsLight => true;

    /// <summary>Light that is faded in like a picture would be grey until it is all there.</summary>
    public void LightUp() =>
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Float(0, 1, LightUpSeconds, share =>
                {
                    strength = share;
                    Redraw();
                }))
            .Unscaled = true;

    protected override void Draw(SKCanvas canvas)
    {
        if (strength == 0)
            return;
        var radius = Size.X / 2;
        var center = new SKPoint(radius, radius);
        // Centred on the origin, because the canvas is moved to the middle before the beams are
        // drawn.
        using var shader = SKShader.CreateRadialGradient(
            default,
            radius,
            [
                warm.WithAlpha(0.42f * strength).ToSkia(),
                Color.Hex(0xFFD98A, 0.16f * strength).ToSkia(),
                Color.Hex(0xFFD98A, 0).ToSkia(),
            ],
            null,
            [0f, 0.5f, 1f],
            SKShaderTileMode.Clamp
        );
        // About 12 degrees wide, so beams 30 degrees apart leave gaps of 18. Its flat end, 900
        // out, stays unseen while the radius is smaller, as the gradient has faded to nothing by
        // then.
        using var beam = SKPath.ParseSvgPathData("M0 0 L-95 -900 L95 -900 Z");
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = shader,
            BlendMode = SKBlendMode.Plus,
        };
        canvas.Save();
        canvas.Translate(center);
        for (var i = 0; i < Beams; i++)
        {
            canvas.DrawPath(beam, paint);
            canvas.RotateDegrees(360f / Beams);
        }
        // Undoes the move to the middle, since the glow's centre is given in the element's own
        // coordinates.
        canvas.Restore();
        canvas.Glow(center, radius * 0.62f, warm.WithAlpha(0.9f * strength), SKBlendMode.Screen);
    }
}
