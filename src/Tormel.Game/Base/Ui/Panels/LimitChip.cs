namespace Tormel.Game.Base.Ui.Panels;

/// <summary>
/// What a level can be lost by: how many moves or seconds are left. It counts up at the start, so that the player sees that
/// there is a limit, and the last few turn red.
/// </summary>
public class LimitChip : Plate
{
    const float CountTime = 0.4f;

    /// <summary>Beside it stand buttons: longer texts get smaller.</summary>
    const float MaxWidth = 384;

    readonly Func<int> left;
    readonly Func<int, string> write;
    Timeline? counting;
    int shown;

    /// <summary>From here on it gets tight.</summary>
    public int Few { get; init; } = 5;

    /// <summary>It jumps only with the last few, as a clock does.</summary>
    public bool IsCalm { get; init; }

    /// <param name="left">Asked for in each step.</param>
    public LimitChip(string icon, Func<int> left, Func<int, string> write)
        : base(icon)
    {
        (this.left, this.write) = (left, write);
        Add(new Watching(this));
        Show(left());
    }

    /// <summary>A level begins.</summary>
    /// <param name="after">Seconds until its blocks can be seen.</param>
    public void CountUp(float after = 0.25f)
    {
        Show(0);
        counting?.Stop();
        counting = Timeline.In(Scope);
        counting.Wait(after);
        counting.Then(Tweens.Float(0, 1, CountTime, share => Show((int)(share * left()))));
        counting.OnComplete(() => Jump());
    }

    protected override Vector2 Measure(float width)
    {
        var needs = base.Measure(width);
        return needs with { X = Math.Min(needs.X, MaxWidth) };
    }

    void Show(int number)
    {
        shown = number;
        Label.Source = () => write(number);
        Label.Tone = number <= Few && left() <= Few ? Tones.Warning : Tones.Ink;
    }

    void Follow()
    {
        var now = left();
        if (counting is { IsRunning: true } || now == shown)
            return;
        Show(now);
        if (!IsCalm || now <= Few)
            Jump(0.15f);
    }

    sealed class Watching(LimitChip chip) : Behaviour
    {
        protected override void OnUpdate() => chip.Follow();
    }
}
