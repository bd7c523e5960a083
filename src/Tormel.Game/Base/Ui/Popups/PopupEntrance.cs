namespace Tormel.Game.Base.Ui.Popups;

/// <summary>
/// How the parts of a popup come in: each at its time, while the card grows downwards to make room for them.
/// </summary>
public sealed class PopupEntrance(Panel card)
{
    /// <summary>What comes in this early has its room from the start, so that the card stands still.</summary>
    const float Soon = 2;

    /// <summary>So long before a part comes in, the card begins to make room for it.</summary>
    const float Ahead = 0.12f;
    const float GrowTime = 0.3f;

    readonly List<EntranceRow> rows = [];
    readonly List<(float At, Action Call)> calls = [];
    Timeline? timeline;

    /// <summary>More than 1 for players who can't wait.</summary>
    public float Speed
    {
        set => timeline?.TimeScale = value;
    }

    public void Add(EntranceRow row) => rows.Add(row);

    public void Add(float seconds, Action call) => calls.Add((seconds, call));

    public void Play(Scope scope)
    {
        timeline = Entrance.Play(scope, [.. rows]);
        foreach (var (seconds, call) in calls)
            timeline.At(seconds, call);
        Unroll(timeline);
    }

    /// <summary>At each moment the card reaches down to the lowest part that has come in.</summary>
    void Unroll(Timeline timeline)
    {
        var below = 0f;
        var start = float.PositiveInfinity;
        foreach (var part in card.Children.Reverse().OfType<Element>())
        {
            if (part.IgnoresLayout || !part.Active)
                continue;
            var own = StartOf(part);
            if (own < start && own > Soon)
                timeline.At(own - Ahead, Reach(below));
            start = Math.Min(start, own);
            if (start <= Soon)
                break;
            below += part.Size.Y + card.Spacing;
        }
        card.RolledUp = below;
    }

    Tween Reach(float below) =>
        Tweens
            .Float(() => card.RolledUp, below, GrowTime, height => card.RolledUp = height)
            .By(Ease.OutBack);

    float StartOf(Element part) => rows.Find(row => row.Target == part).At;
}
