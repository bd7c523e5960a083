namespace Tormel.Game.Base.Ui.Effects;

/// <summary>A few letters that rise from a place and fade: "+5".</summary>
public static class FloatingText
{
    const float Seconds = 0.9f;
    const float Height = 160;

    /// <param name="at">Its place on the screen.</param>
    public static void Show(string text, Vector2 at, Tone? tone = null)
    {
        var label = Kit.Text(text, new(72, FontWeight.Black, tone ?? Tones.Sky), TextAlign.Center);
        label.Shadow = new(Configs.Theme.SkyTextShadow, 6);
        Show(label, at);
    }

    /// <summary>The same with anything else: a tick, a cross.</summary>
    public static void Show(Element what, Vector2 at)
    {
        CanvasView.RootOf(CanvasLayer.Foreground).Put(what);
        what.Position = new(at, 0);
        var rise = what.LocalOffset + new Vector3(0, Height, 0);
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Offset(what, rise, Seconds).By(Ease.OutCubic))
            .At(Seconds / 2, Tweens.Alpha(what, 0, Seconds / 2))
            .OnComplete(what.Destroy);
    }
}
