using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.FlyingIcons;

/// <summary>Lets icons fly to where they are counted. What they stand for has been paid already.</summary>
public static class FlyingIcons
{
    const float FlightTime = 0.8f;
    const float LastStart = 0.4f;
    const float Size = 84;

    /// <param name="landed">Called once for each icon that arrives.</param>
    public static void Send(string icon, Vector2 from, Vector2 to, int count, Action? landed = null)
    {
        var layer = CanvasView.RootOf(CanvasLayer.Foreground);
        for (var i = 0; i < count; i++)
            Send(
                new UiIcon(icon, Size),
                layer,
                from,
                to,
                i * LastStart / Math.Max(1, count),
                landed
            );
    }

    static void Send(
        UiIcon icon,
        Element layer,
        Vector2 from,
        Vector2 to,
        float start,
        Action? landed
    )
    {
        icon.SetParent(layer, keepWorld: false);
        icon.Position = new(from, 0);
        icon.LocalScale = Vector3.Zero;
        // They swing out to alternate sides before they find their way.
        var side = Vector2.Normalize(
            new Vector2(from.Y - to.Y, to.X - from.X) + new Vector2(0.01f)
        );
        var bend = (from + to) / 2 + side * 260 * MathF.Sin(start * 40 + 1);
        var flight = Timeline.In(Host.Current.Scope);
        flight.Unscaled = true;
        flight.At(start, Tweens.Scale(icon, 1, 0.2f).By(Ease.OutBack));
        flight.At(start, Tweens.Float(0, 1, FlightTime, Fly).By(Ease.InOutQuad));
        flight.OnComplete(() =>
        {
            icon.Destroy();
            landed?.Invoke();
        });

        void Fly(float t)
        {
            var place = Vector2.Lerp(Vector2.Lerp(from, bend, t), Vector2.Lerp(bend, to, t), t);
            icon.Position = new(place, 0);
        }
    }
}
