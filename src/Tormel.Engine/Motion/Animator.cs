using Tormel.Engine.Time;

namespace Tormel.Engine.Motion;

/// <summary>Plays all timelines of a host.</summary>
public sealed class Animator(Clock clock)
{
    readonly List<Timeline> timelines = [];
    int seeds;

    public int Count => timelines.Count;

    /// <summary>Shakes begun one after another differ, yet a replayed game shakes the same.</summary>
    internal int NextSeed() => ++seeds;

    internal void Add(Timeline timeline)
    {
        if (timeline.IsListed)
            return;
        timeline.IsListed = true;
        timelines.Add(timeline);
    }

    /// <summary>Moves the timelines on; those begun by their calls wait for the next step.</summary>
    internal void Step(bool late)
    {
        var count = timelines.Count;
        for (var i = 0; i < count; i++)
        {
            var timeline = timelines[i];
            if (timeline.Late == late)
                timeline.Advance(timeline.Unscaled ? clock.UnscaledSeconds : clock.Seconds);
        }
        if (late)
            timelines.RemoveAll(static timeline => !(timeline.IsListed = timeline.IsRunning));
    }
}
