/*
 * Connects a label to an engine timer, and offers shorthand for formatting and making such timers.
 * Setup finds the timer by its id or creates one, starts it and subscribes to its ticks; each tick
 * then rewrites the label. The view owns only its subscription, so several views can follow one
 * timer by sharing an id.
 */
using Tormel.Engine.Time.Timers;
using Timer = Tormel.Engine.Time.Timers.Timer;

namespace Tormel.Library.Time;

public enum TimerType
{
    Countdown,
    Stopwatch,
}

/// <summary>Shows a timer in a label. It takes the one with its id, or makes it.</summary>
public sealed class TimerView : Behaviour
{
    Timer? timer;

    public required Label TimerLabel { get; init; }
    public string TimerId { get; set; } = "";
    public TimerType TimerType { get; set; }
    public bool SelfSetupOnEnable { get; set; }
    public float DurationInSeconds { get; set; }
    public float DelayInSeconds { get; set; }

    /// <summary>How the time reads.</summary>
    public TimeFormat Format { get; set; } = TimeFormat.MinutesAndSeconds;

    public void Setup(
        float startWithDelay = 0,
        bool customDuration = false,
        float customDurationInSeconds = 0
    )
    {
        // Drops the subscription from an earlier Setup, or the label would go on following the old
        // timer, or be written twice per tick by the same one.
        Forget();
        var duration = customDuration ? customDurationInSeconds : DurationInSeconds;
        // The duration matters only for a timer made here; one that is found keeps its own.
        timer = TimerService.Instance.FindTimerById(TimerId) ?? Create(duration);
        timer.Start(startWithDelay);
        // Subscribed after the start, so the label first changes with a tick that comes later.
        timer.OnTicked += Show;
    }

    protected override void OnEnable()
    {
        // Runs at each enabling, so switching the view off and on calls Start on the timer again.
        // The delay property is used only here; a direct call to Setup passes its own.
        if (SelfSetupOnEnable)
            Setup(DelayInSeconds);
    }

    /// <summary>The timer itself runs on.</summary>
    protected override void OnDestroy() => Forget();

    /// <summary>
    /// A stopwatch has no use for the duration. Both kinds get the view's id, by which a later
    /// Setup can find them.
    /// </summary>
    Timer Create(float duration) =>
        TimerType switch
        {
            TimerType.Countdown => new CountdownTimer(TimerId, duration),
            TimerType.Stopwatch => new StopwatchTimer(TimerId),
            _ => throw new ArgumentOutOfRangeException(nameof(duration), TimerType, null),
        };

    /// <summary>
    /// The timer can't be null here, since Setup assigns it before it subscribes.
    /// </summary>
    void Show() => TimerLabel.Text = timer!.ToString(Format);

    void Forget()
    {
        // Removing a handler that isn't there does nothing, so this may run repeatedly.
        if (timer != null)
            timer.OnTicked -= Show;
    }
}

public static class TimerExtensions
{
    /// <summary>
    /// Packs the separate settings into one TimeFormat and leaves the work to the timer's own
    /// method.
    /// </summary>
    public static string ToString(
        this Timer timer,
        DigitDisplayType showDay,
        DigitDisplayType showHours,
        DigitDisplayType showMinutes,
        DigitDisplayType showSeconds,
        string daysFormat,
        string hoursFormat,
        string minutesFormat,
        string secondsFormat
    ) =>
        timer.ToString(
            new TimeFormat
            {
                ShowDay = showDay,
                ShowHours = showHours,
                ShowMinutes = showMinutes,
                ShowSeconds = showSeconds,
                DaysFormat = daysFormat,
                HoursFormat = hoursFormat,
                MinutesFormat = minutesFormat,
                SecondsFormat = secondsFormat,
            }
        );

    // A timer enters the service's list when it is made.

    public static CountdownTimer CreateCountdownTimer(
        this TimerService _,
        float duration,
        int loopCount = 1
    ) => new(duration, loopCount);

    public static CountdownTimer CreateCountdownTimer(
        this TimerService _,
        string id,
        float durationInSeconds,
        int loopCount = 1
    ) => new(id, durationInSeconds, loopCount);

    /// <summary>
    /// The vector goes to the constructor as it is; no duration is drawn here.
    /// </summary>
    public static CountdownTimer CreateCountdownTimer(
        this TimerService _,
        Vector2 randomDuration,
        int loopCount = 1
    ) => new(randomDuration, loopCount);

    public static CountdownTimer CreateCountdownTimer(
        this TimerService _,
        string id,
        Vector2 randomDuration,
        int loopCount = 1
    ) => new(id, randomDuration, loopCount);

    /// <summary>
    /// As with the countdowns, the service is there only for the calling syntax and is not used.
    /// </summary>
    public static StopwatchTimer CreateStopwatch(this TimerService _, string? id = null) => new(id);
}
