using SkiaSharp;
using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Stage;

/// <summary>Clouds that drift across the whole window while one board takes the place of another behind them.</summary>
sealed class CloudSweep : Element
{
    /// <summary>Seconds that they take to leave: as fast as they have come to the middle.</summary>
    const float LeaveTime = 1.4f;

    static CloudSweep? latest;

    readonly bool isNight;

    /// <summary>They still drift over the window.</summary>
    public static bool IsOn => latest is { IsAlive: true };

    static CloudSweep() => Statics.OnReset(static () => latest = null);

    protected override float Bleed => 400;

    CloudSweep(bool isNight)
        : base("cloud sweep")
    {
        this.isNight = isNight;
        CatchesPointer = true;
    }

    public static void Play(bool isNight)
    {
        Sounds.Play(Configs.BrisquellEffects.WooshAudio);
        var window = Host.Current.Screen.Area;
        var clouds = latest = new CloudSweep(isNight)
        {
            SizeDelta = new(window.Width * 3, window.Height),
        };
        CanvasView.RootOf(CanvasLayer.Foreground).Put(clouds.At(new(0.5f)));
        var reach = window.Width * 2.1f;
        clouds.AnchoredPosition = new(-reach, 0);
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Offset(clouds, Vector3.Zero, BoardService.CloudTime).By(Ease.InSine))
            .Then(Tweens.Offset(clouds, new(reach, 0, 0), LeaveTime).By(Ease.Linear))
            .OnComplete(clouds.Destroy);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var picture = CloudPainter.PictureOf(new(6, 4), isNight);
        var smooth = new SKSamplingOptions(SKFilterMode.Linear);
        var (width, height) = (picture.Width * 1.2f, picture.Height * 1.2f);
        // From the back to the front, each over half of the one behind it.
        for (var y = -height * 0.4f; y < Size.Y; y += height * 0.42f)
        for (var x = -width * 0.2f; x < Size.X; x += width * 0.62f)
            canvas.DrawImage(
                picture,
                Shapes.Box(x, y, width, height),
                smooth,
                Paints.Fill(Color.White)
            );
    }
}
