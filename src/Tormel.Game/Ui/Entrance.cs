namespace Tormel.Game.Ui;

/// <summary>One part of a view that comes in at its time.</summary>
/// <param name="At">Seconds after the view began to open.</param>
/// <param name="Rise">How far it comes up while it fades in.</param>
/// <param name="Clickable">It takes presses once it is there; otherwise never.</param>
public readonly record struct EntranceRow(
    float At,
    Element Element,
    float Rise = 50,
    bool Clickable = true
);

/// <summary>Lets the parts of a view come in one after another.</summary>
public static class Entrance
{
    const float Seconds = 0.5f;

    public static Timeline Play(Scope scope, params ReadOnlySpan<EntranceRow> rows)
    {
        var timeline = Timeline.In(scope);
        timeline.Unscaled = true;
        foreach (var (at, element, rise, clickable) in rows)
        {
            element.Alpha = 0;
            element.IsInteractive = false;
            element.AnchoredPosition -= new Vector2(0, rise);
            var low = element.AnchoredPosition.Y;
            timeline.At(at, Tweens.Alpha(element, 1, Seconds));
            timeline.With(
                Tweens
                    .Float(low, low + rise, Seconds, y =>
                        element.AnchoredPosition = element.AnchoredPosition with { Y = y }
                    )
                    .By(Ease.OutBack)
            );
            if (clickable)
                timeline.At(at + Seconds * 0.6f, () => element.IsInteractive = true);
        }
        return timeline;
    }
}
