namespace Tormel.Game.Base.Ui.FlyingIcons;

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
    /// <param name="seconds">If not as long as coins take.</param>
    public static void Send(
        string icon,
        Vector2 from,
        Vector2 to,
        int count,
        Action? landed = null,
        float? seconds = null
    ) => Send(icon, from, () => to, count, landed, seconds);

    /// <param name="to">Asked all the way, for counters that may go.</param>
    public static void Send(
        string icon,
        Vector2 from,
        Func<Vector2> to,
        int count,
        Action? landed = null,
        float? seconds = null
    )
    {
        var spread = Vector2.Distance(from, to()) * Configs.Currency.FlyingMoneyCurveDistance;
        var delay = count == 1 ? 0 : Configs.Currency.FlyingMoneyDelay;
        var flight = Math.Max((seconds ?? Duration(count)) - delay, ShortestFlight);
        landings[icon] = Host.Current.Clock.UnscaledTime + delay + flight;
        var isPopupOpen = ModalService.Instance.HasAnyModalUi;
        for (var i = 0; i < count; i++)
        {
            var beside = new Vector2(spread);
            beside = isPopupOpen
                ? BesideCard(from, to())
                : RandomService.View.Vector2(from - beside, from + beside);
            // The first one shows at once that something was won.
            var start = i == 0 ? 0 : RandomService.View.Float(0, delay);
            Fly(icon, new(from, beside, to), start, flight, landed);
        }
    }

    /// <summary>In a bow along the right edge of a popup, so that what is written on it can be read.</summary>
    static Vector2 BesideCard(Vector2 from, Vector2 to)
    {
        var edge = Math.Min(Screen.ColumnWidth + 240, Host.Current.Screen.Area.MaxX);
        var middle = new Vector2(edge, (from.Y + to.Y) / 2);
        return RandomService.View.Vector2(middle - new Vector2(90), middle + new Vector2(90));
    }

    static void Fly(string name, FlightPath path, float start, float seconds, Action? landed)
    {
        var icon = new UiIcon(name, Size) { Active = false, LocalScale = new(0.3f) };
        icon.SetParent(CanvasView.RootOf(CanvasLayer.Foreground), keepWorld: false);
        var flight = Timeline.In(Host.Current.Scope);
        flight.Unscaled = true;
        flight.At(start, () => icon.Active = true);
        flight.At(
            start,
            Tweens.Float(0, 1, seconds, t => icon.Position = new(path.At(t), 0)).By(Ease.Linear)
        );
        flight.With(Tweens.Scale(icon, 1, AppearTime).By(Ease.OutBack));
        flight.With(Tweens.Scale(icon, 0.7f, AppearTime), seconds - AppearTime);
        flight.OnComplete(() =>
        {
            icon.Destroy();
            landed?.Invoke();
        });
    }
}
