using SkiaSharp;

namespace Tormel.Game.Builder.Stage;

/// <summary>A cloud that lifts: its puffs drift apart from the middle out, grow thin and are gone.</summary>
sealed class PartingCloud : Element
{
    const float Seconds = 1.1f;

    /// <summary>So long each puff takes; those in the middle go first.</summary>
    const float PuffTime = 0.75f;
    const float Way = 260;

    readonly CloudPainter.Puff[] puffs;
    readonly Vector2Int cells;
    readonly bool isNight;
    float time;

    protected override float Bleed => 600;

    public PartingCloud(Vector2Int cells, bool isNight)
        : base("parting cloud")
    {
        (this.cells, this.isNight) = (cells, isNight);
        puffs = [.. CloudPainter.PuffsOf(cells)];
        Fill();
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Float(0, Seconds, Seconds, now => SetLook(ref time, now)).By(Ease.Linear))
            .OnComplete(Destroy);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var middle = cells.X * CloudPainter.Cell / 2;
        canvas.Scale(Size.X / (cells.X * CloudPainter.Cell));
        foreach (var puff in puffs)
        {
            var outwards = (puff.At.X - middle) / middle;
            var start = Math.Min(1, MathF.Abs(outwards)) * (Seconds - PuffTime);
            var share = Math.Clamp((time - start) / PuffTime, 0, 1);
            if (share == 1)
                continue;
            var drift = Ease.InOutSine(share);
            var x = puff.At.X + (outwards < 0 ? -1 : 1) * Way * drift;
            var y = puff.At.Y - 40 * drift;
            var radius = puff.Radius * (1 - 0.35f * drift);
            canvas.DrawImage(
                CloudPainter.BallOf(puff, isNight),
                Shapes.Box(x - radius, y - radius, 2 * radius, 2 * radius),
                new SKSamplingOptions(SKFilterMode.Linear),
                Paints.Fill(Color.White.WithAlpha(1 - share * share))
            );
        }
    }
}
