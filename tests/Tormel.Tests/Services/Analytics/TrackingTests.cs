/*
 * Checks that tracking called before Init is queued and then flushed to the proxy. A sink notes
 * each call as a line, so one comparison covers content and order.
 */
using Tormel.Game.Base.Analytics;
using Xunit;

namespace Tormel.Tests.Services.Analytics;

public sealed class TrackingTests
{
    readonly Sink sink = new();
    readonly Tracking tracking;

    public TrackingTests() => tracking = new Tracking(sink);

    [Fact]
    public void What_was_said_before_start_up_ended_is_sent_in_order_then()
    {
        tracking.Track("a", ("level", 4), ("place", "dock"));
        // Of two values for one property only the last is sent, and it goes ahead of the events
        // although "a" was tracked earlier.
        tracking.SetFirebaseUserProperty("x", "1");
        tracking.SetFirebaseUserProperty("x", "2");
        tracking.Track(2, "b", ("share", 0.5f));
        // An event whose builder callback throws is dropped without stopping the rest. It takes no
        // index, so "c" gets 2.
        tracking.Track(_ => throw new InvalidOperationException());
        tracking.Track("c");
        Assert.Empty(sink.Lines);

        tracking.Init();

        Assert.Equal(
            [
                "x := 2",
                "a level=4 place=dock version=1 event_index=0",
                "b share=0.5 version=2 event_index=1",
                "c version=1 event_index=2",
            ],
            sink.Lines
        );
    }

    sealed class Sink : IFirebaseAnalyticsProxy
    {
        public List<string> Lines { get; } = [];

        public void LogEvent(string name, IReadOnlyList<CorvaneParameter> parameters) =>
            Lines.Add($"{name} {string.Join(' ', parameters)}");

        public void SetUserProperty(string name, string value) => Lines.Add($"{name} := {value}");
    }
}
