using Tormel.Game.Base.Ui.Effects;
using Tormel.Game.Base.Ui.FlyingIcons;

namespace Tormel.Game.Builder.Effects;

/// <summary>
/// What a thing on the board brings: the number rises above it, and an icon flies to the badge that counts it. What brings it
/// is still on its way at first.
/// </summary>
static class GainFlight
{
    static readonly Vector2 above = new(0, 110);

    /// <summary>Answers with the moment at which the icon arrives.</summary>
    public static double Begin(
        Scope scope,
        string icon,
        int amount,
        Vector3 source,
        bool isMultiplied,
        Element badge
    )
    {
        var from = new Vector2(source.X, source.Y);
        scope.After(TweenService.FlightTime, Send, unscaled: true);
        return Host.Current.Clock.UnscaledTime + TweenService.FlightTime + FlyingIcons.Duration(1);

        void Send()
        {
            // Not over the words of a discovery.
            if (!ModalService.Instance.HasAnyModalUi)
                FloatingText.Show(
                    "+" + Kit.Grouped(amount),
                    from + above,
                    isMultiplied ? Tones.Sun : null
                );
            FlyingIcons.Send(
                icon,
                from,
                () => badge.IsAlive ? badge.ScreenRect.Center : default,
                1
            );
        }
    }
}
