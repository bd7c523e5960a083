using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.FlyingIcons;

/// <summary>Lets icons fly to where they are counted. What they stand for has been paid already.</summary>
public static class FlyingIcons
{
    const float Size = 84;
    const float AppearTime = 0.15f;
    const float ShortestFlight = 0.3f;

    /// <summary>When the last icon of a kind arrives.</summary>
    static readonly Dictionary<string, double> landings = [];

    static FlyingIcons() => Statics.OnReset(landings.Clear);

    /// <summary>Seconds until the last of these icons arrives; 0 when none is in the air.</summary>
    public static float TimeLeft(string icon) =>
        (float)Math.Max(0, landings.GetValueOrDefault(icon) - Host.Current.Clock.UnscaledTime);

    /// <summary>Seconds until all have arrived. A single icon is faster: no others follow it.</summary>
    public static float Duration(long count) =>
        Math.Max(
            Configs.Currency.FlyingMoneyDuration
                - (count == 1 ? 2 * Configs.Currency.FlyingMoneyDelay : 0),
            ShortestFlight
        );

    /// <param name="landed">Called once for each icon that arrives.</param>
    public static void Send(
        string icon,
        Vector2 from,
        Vector2 to,
        int count,
        Action? landed = null
    ) => Send(icon, from, () => to, count, landed);

    /// <param name="to">Asked all the way, for counters that may go.</param>
    public static void Send(
        string icon,
        Vector2 from,
        Func<Vector2> to,
        int count,
        Action? landed = null
    )
    {
        var spread = Vector2.Distance(from, to()) * Configs.Currency.FlyingMoneyCurveDistance;
        var delay = count == 1 ? 0 : Configs.Currency.FlyingMoneyDelay;
        var seconds = Math.Max(Duration(count) - delay, ShortestFlight);
        landings[icon] = Host.Current.Clock.UnscaledTime + delay + seconds;
        for (var i = 0; i < count; i++)
            Fly(
                new UiIcon(icon, Size),
                from,
                RandomService.View.Vector2(from - new Vector2(spread), from + new Vector2(spread)),
                to,
                seconds,
                // The first one shows at once that something was won.
                i == 0
                    ? 0
                    : RandomService.View.Float(0, delay),
                landed
            );
    }

    /// <summary>Bursts out to a point beside its way, hangs there for a moment and dives into the counter.</summary>
    static void Fly(
        UiIcon icon,
        Vector2 from,
        Vector2 beside,
        Func<Vector2> to,
        float seconds,
        float delay,
        Action? landed
    )
    {
        icon.SetParent(CanvasView.RootOf(CanvasLayer.Foreground), keepWorld: false);
        icon.Active = false;
        icon.LocalScale = new(0.3f);
        var end = to();
        var flight = Timeline.In(Host.Current.Scope);
        flight.Unscaled = true;
        flight.At(delay, () => icon.Active = true);
        flight.At(delay, Tweens.Float(0, 1, seconds, Place).By(BurstAndDive));
        flight.With(Tweens.Scale(icon, 1, AppearTime).By(Ease.OutBack));
        flight.With(Tweens.Scale(icon, 0.7f, AppearTime), seconds - AppearTime);
        flight.OnComplete(() =>
        {
            icon.Destroy();
            landed?.Invoke();
        });

        void Place(float t)
        {
            end = Vector2.Lerp(end, to(), 0.15f);
            icon.Position = new(Bezier.GetPoint(from, beside, beside, end, t), 0);
        }
    }

    static float BurstAndDive(float t)
    {
        var way = 2 * t - 1;
        return (t + 0.5f + 0.5f * way * MathF.Abs(way)) / 2;
    }
}
