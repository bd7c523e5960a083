namespace Tormel.Game.Base.Ui.Labels;

/// <summary>
/// The seconds of a timer, which stands still while the game does: <c>new TimerLabel(timer, UiLabelStyle.Sky)</c>. It turns
/// red when it gets short.
/// </summary>
public sealed class TimerLabel : UiLabel
{
    readonly Tone calm;

    /// <summary>Seconds from which on it is urgent.</summary>
    public float UrgentBelow { get; init; }

    public TimerLabel(Timer timer, UiLabelStyle style)
        : base("", style)
    {
        calm = style.Tone;
        Add(new Watching(this, timer));
    }

    sealed class Watching(TimerLabel label, Timer timer) : Behaviour
    {
        int shown = -1;

        protected override void OnUpdate()
        {
            var seconds = (int)MathF.Ceiling(timer.Seconds);
            if (seconds == shown)
                return;
            shown = seconds;
            label.LocalizeTextKey = TimeText.Countdown(TimeSpan.FromSeconds(seconds));
            label.Tone = seconds <= label.UrgentBelow ? Tones.Warning : label.calm;
        }
    }
}
