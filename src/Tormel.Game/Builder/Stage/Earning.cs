namespace Tormel.Game.Builder.Stage;

/// <summary>"+6" with a coin, rising from the building that has paid.</summary>
sealed class Earning : Row
{
    const float Seconds = 1.1f;

    public static void Show(Element layer, string amount, Vector2 at)
    {
        var earning = new Earning { Spacing = 6 };
        var text = Kit.Text(amount, new(42, FontWeight.Black, Tones.White));
        // It also rises in front of white clouds.
        text.Shadow = new(Color.Hex(0x1B2F86, 0.7f), 6);
        earning.Put(Kit.Icon("coin", 44), text);
        layer.Put(earning.At(Vector2.Zero, at.X, at.Y));
        var timeline = Timeline.In(Host.Current.Scope);
        timeline.With(Tweens.Offset(earning, new(at.X, at.Y + 110, 0), Seconds).By(Ease.OutCubic));
        timeline.With(Tweens.Alpha(earning, 0, Seconds).By(Ease.InCubic));
        timeline.OnComplete(earning.Destroy);
    }
}
