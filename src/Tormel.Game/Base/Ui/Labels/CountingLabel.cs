namespace Tormel.Game.Base.Ui.Labels;

/// <summary>A number that counts to its new value instead of jumping, while something beside it gives a little jump.</summary>
public sealed class CountingLabel : UiLabel
{
    const float CountTime = 0.3f;
    static readonly Vector3 grown = new(1.1f, 1.1f, 1);

    Timeline? counting;

    public long Value { get; private set; }

    /// <summary>Stands behind the number: "/100".</summary>
    public string Suffix
    {
        get;
        set
        {
            field = value;
            Show(Value);
        }
    } = "";

    /// <summary>Jumps along: the icon of the counter.</summary>
    public Element? Partner { get; init; }

    public CountingLabel(long value, UiLabelStyle style)
        : base("", style) => JumpTo(value);

    /// <param name="after">Seconds until what is counted arrives.</param>
    public void CountTo(long to, float seconds = CountTime, float after = 0)
    {
        if (to == Value)
            return;
        var from = Value;
        Value = to;
        counting?.Stop();
        counting = Timeline.In(Host.Current.Scope);
        counting.Unscaled = true;
        counting.At(
            after,
            Tweens
                .Float(0, 1, seconds, share => Show(from + (long)((to - from) * share)))
                .By(Ease.Linear)
        );
        for (var jump = after; Partner != null && jump <= after + seconds; jump += CountTime)
        {
            counting.At(jump, Tweens.Scale(Partner, grown, 0.2f));
            counting.At(jump + 0.2f, Tweens.Scale(Partner, 1, 0.1f));
        }
    }

    public void JumpTo(long to)
    {
        // Others may be moving the partner: only a jump that is broken off here is taken back.
        if (counting is { IsRunning: true })
        {
            counting.Stop();
            Partner?.LocalScale = Vector3.One;
        }
        Value = to;
        Show(to);
    }

    void Show(long number) => Source = () => Kit.Grouped(number) + Suffix;

    protected override void Destroyed()
    {
        base.Destroyed();
        counting?.Stop();
    }
}
