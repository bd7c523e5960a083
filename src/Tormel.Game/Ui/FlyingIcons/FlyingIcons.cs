using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.FlyingIcons;

/// <summary>Lets icons fly to where they are counted. What they stand for has been paid already.</summary>
public static class FlyingIcons
{
    const float Size = 84;

    /// <param name="landed">Called once for each icon that arrives.</param>
    public static void Send(string icon, Vector2 from, Vector2 to, int count, Action? landed = null)
    {
        var spread = Vector2.Distance(from, to) * Configs.Currency.FlyingMoneyCurveDistance;
        for (var i = 0; i < count; i++)
            Fly(
                new UiIcon(icon, Size),
                from,
                RandomService.View.Vector2(from - new Vector2(spread), from + new Vector2(spread)),
                to,
                // The first one shows at once that something was won.
                i == 0
                    ? 0
                    : RandomService.View.Float(0, Configs.Currency.FlyingMoneyDelay),
                landed
            );
    }

    /// <summary>Bursts out to a point beside its way, then finds it.</summary>
    static void Fly(
        UiIcon icon,
        Vector2 from,
        Vector2 beside,
        Vector2 to,
        float delay,
        Action? landed
    )
    {
        icon.SetParent(CanvasView.RootOf(CanvasLayer.Foreground), keepWorld: false);
        icon.Active = false;
        var config = Configs.Currency;
        var flight = Timeline.In(Host.Current.Scope);
        flight.Unscaled = true;
        flight.At(delay, () => icon.Active = true);
        flight.Then(
            Tweens
                .Float(0, 1, config.FlyingMoneyDuration - config.FlyingMoneyDelay, Place)
                .By(Ease.InOutQuad)
        );
        flight.OnComplete(() =>
        {
            icon.Destroy();
            landed?.Invoke();
        });

        void Place(float t) => icon.Position = new(Bezier.GetPoint(from, beside, beside, to, t), 0);
    }
}
