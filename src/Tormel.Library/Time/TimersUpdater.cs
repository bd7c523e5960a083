using Tormel.Engine.Time.Timers;
using Timer = Tormel.Engine.Time.Timers.Timer;

namespace Tormel.Library.Time;

/// <summary>The timers that are moved on in each step. The scheduler does it for as long as there are any.</summary>
public static class TimersUpdater
{
    public static IReadOnlyList<Timer> Timers => TimerService.Instance.AllTimers;
}
