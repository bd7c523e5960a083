using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Time;

/// <summary>
/// Pays for the time that the player was away: lives that refill, workers that go on working. The moment up to which is
/// paid stands in the same save as the payment, so no absence is paid twice, whatever ends the game.
/// </summary>
/// <example>
/// <code>new AwayTime(scope, LifeSaves.LastSeen, away => Refill(away));</code>
/// </example>
public sealed class AwayTime
{
    readonly Saved<DateTime> lastSeen;
    readonly Action<TimeSpan> pay;

    /// <summary>Pays at once for the time since the last run, and from then on at each return from a pause.</summary>
    public AwayTime(Scope scope, Saved<DateTime> lastSeen, Action<TimeSpan> pay)
    {
        this.lastSeen = lastSeen;
        this.pay = pay;
        var corvane = CorvaneService.Instance;
        corvane.AppPausedService.PauseChanged += PauseChanged;
        corvane.Saving += Stamp;
        scope.OnEnd(() =>
        {
            corvane.AppPausedService.PauseChanged -= PauseChanged;
            corvane.Saving -= Stamp;
            Stamp();
        });
        Pay();
    }

    void PauseChanged(bool isPaused)
    {
        var pauses = CorvaneService.Instance.AppPausedService;
        // What the game covers itself with is no absence.
        if (pauses.IsShowingAd || pauses.IsCheckingNotificationPermissions)
            return;
        if (isPaused)
            Stamp();
        else
            Pay();
    }

    void Pay()
    {
        var now = Host.Current.Clock.UtcNow;
        var away = lastSeen.Exists ? now - lastSeen.Value : TimeSpan.Zero;
        // Stamped first: a payment that fails must not come again at each start.
        Stamp();
        if (away > TimeSpan.Zero)
            pay(away);
    }

    /// <summary>What a clock that was set back shows again is paid already; one that was days ahead was wrong.</summary>
    void Stamp()
    {
        var now = Host.Current.Clock.UtcNow;
        if (lastSeen.Value < now || lastSeen.Value > now.AddDays(DailyUses.MostDaysAhead))
            lastSeen.Value = now;
    }
}
