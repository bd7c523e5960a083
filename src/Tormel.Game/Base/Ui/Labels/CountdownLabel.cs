namespace Tormel.Game.Base.Ui.Labels;

/// <summary>The time left until a moment, in the calendar's own time. It turns red when it gets short.</summary>
public sealed class CountdownLabel : UiLabel
{
    readonly Tone calm;
    readonly Ticking ticking;

    /// <summary>Another moment begins the count-down anew.</summary>
    public DateTime End
    {
        get;
        set
        {
            field = value;
            ticking.Enabled = true;
        }
    }

    /// <summary>From here on it is urgent.</summary>
    public TimeSpan UrgentBelow { get; init; }

    /// <summary>Called once when the time is up.</summary>
    public event Action? Ended;

    public CountdownLabel(DateTime end, UiLabelStyle style)
        : base("", style)
    {
        calm = style.Tone;
        ticking = Add(new Ticking(this));
        End = end;
    }

    sealed class Ticking(CountdownLabel label) : Behaviour
    {
        long shown = -1;

        protected override void OnUpdate()
        {
            var left = label.End - Host.Current.Clock.UtcNow;
            var seconds = (long)Math.Ceiling(left.TotalSeconds);
            if (seconds == shown)
                return;
            shown = seconds;
            label.LocalizeTextKey = TimeText.Countdown(left);
            label.Tone = left < label.UrgentBelow ? Tones.Warning : label.calm;
            if (seconds > 0)
                return;
            Enabled = false;
            label.Ended?.Invoke();
        }
    }
}
