namespace Tormel.Engine.Interface.Scrolling;

/// <summary>Turns pages with the wheel. Notches in quick turn are one wish: the next page.</summary>
/// <param name="turn">Hears 1 for the next page and -1 for the one before.</param>
public sealed class PageWheel(Action<int> turn)
{
    /// <summary>Seconds without a notch after which the wheel turns the page again.</summary>
    const double Pause = 0.25;

    double movedAt = double.NegativeInfinity;

    public void Move(float notches)
    {
        var now = Host.Current.Clock.UnscaledTime;
        if (now - movedAt > Pause)
            turn(notches > 0 ? -1 : 1);
        movedAt = now;
    }
}
