using Tormel.Game.Base.Ui.FlyingIcons;

namespace Tormel.Game.Builder.Stage;

/// <summary>The number of a new level: it turns where the cheer stands, and flies to the badge that shows it from then on.</summary>
static class LevelFlight
{
    const float ShowTime = 0.25f;
    const float TurnAt = 0.4f;
    const float FlyAt = 0.85f;
    const float FlyTime = 0.6f;

    /// <summary>Answers with the moment of its arrival.</summary>
    /// <param name="layer">It flies over this, and below popups.</param>
    public static double Begin(Element layer, int level, Vector2 from, Element target)
    {
        var badge = new Badge(Kit.Grouped(level - 1), 150)
        {
            Tone = Tones.Violet,
            LocalScale = new(0, 0, 1),
        };
        layer.Put(badge);
        badge.Position = new(from, 0);
        var way = new FlightPath(from, from + new Vector2(-160, -120), End);
        var flight = Timeline.In(Host.Current.Scope);
        flight.Unscaled = true;
        flight.At(0, Tweens.Scale(badge, 1, ShowTime).By(Ease.OutBack));
        flight.At(TurnAt, () => badge.Text = Kit.Grouped(level));
        flight.At(TurnAt, Tweens.PunchScale(badge, new(0.25f, 0.25f, 0), 0.35f));
        flight.At(
            FlyAt,
            Tweens.Float(0, 1, FlyTime, t => badge.Position = new(way.At(t), 0)).By(Ease.Linear)
        );
        flight.With(Tweens.Scale(badge, 0.5f, FlyTime).By(Ease.InQuad));
        flight.OnComplete(badge.Destroy);
        return Host.Current.Clock.UnscaledTime + FlyAt + FlyTime;

        Vector2 End() => target.IsAlive ? target.ScreenRect.Center : from;
    }
}
