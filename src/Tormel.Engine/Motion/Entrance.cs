using System.Numerics;
using Tormel.Engine.Scene;
using Tormel.Engine.Time;

namespace Tormel.Engine.Motion;

/// <summary>One thing of a screen or popup and when it comes in.</summary>
/// <param name="Rise">How far below its place it begins.</param>
/// <param name="Clickable">It takes no presses before it can be seen well.</param>
/// <param name="ClickableAtOnce">It takes them from the moment in which it begins to come in.</param>
/// <param name="Aside">How far to the right of its place it begins.</param>
public readonly record struct EntranceRow(
    float At,
    Node Target,
    float Rise = 50,
    bool Clickable = true,
    float Seconds = 0.5f,
    bool ClickableAtOnce = false,
    float Aside = 0
);

/// <summary>Lets the things of a screen fade in and rise one after another.</summary>
public static class Entrance
{
    /// <summary>Share of its way in after which a thing is seen well. Who knows it needn't wait for the rest.</summary>
    const float SeenWell = 0.4f;

    static readonly object user = new();

    /// <summary>All rows are hidden at once and come in at their times, counted from now.</summary>
    public static Timeline Play(Scope scope, params ReadOnlySpan<EntranceRow> rows)
    {
        var timeline = Timeline.In(scope);
        timeline.Unscaled = true;
        foreach (var row in rows)
            Add(timeline, row);
        return timeline;
    }

    static void Add(Timeline timeline, EntranceRow row)
    {
        var (start, node, rise, clickable, seconds, atOnce, aside) = row;
        var rest = RestPose.Hold(node, user);
        node.LocalOffset = rest.Offset + new Vector3(aside, -rise, 0);
        timeline.At(start, Tweens.Offset(node, rest.Offset, seconds).By(Ease.OutBack));
        if (node is IFade fade)
        {
            fade.Alpha = 0;
            timeline.With(Tweens.Alpha(fade, 1, seconds));
        }
        if (clickable && node is IInteractive pressed)
        {
            pressed.IsInteractive = false;
            timeline.At(atOnce ? start : start + seconds * SeenWell, () =>
                pressed.IsInteractive = true
            );
        }
        timeline.At(start + seconds, () => rest.Release(user));
    }
}
