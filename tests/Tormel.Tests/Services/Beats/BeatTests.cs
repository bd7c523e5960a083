/*
 * Checks when beat counters fire, and how a system passes their beats on to the game. Counters are
 * started at time 0 and asked directly through CheckBeat, with the helper supplying the times. The
 * last test instead puts a counter on an entity and lets BeatCounterSystem read the host's clock.
 */
using Tormel.Game.Base.Beats;
using Xunit;

namespace Tormel.Tests.Services.Beats;

public sealed class BeatTests
{
    /// <summary>
    /// Asks isBeat once per millisecond in rising order and keeps the times it accepts. The end is
    /// left out: 1.4 seconds gives 0 to 1.399.
    /// </summary>
    static double[] Beats(Func<double, bool> isBeat, double seconds) =>
        [
            .. Enumerable
                .Range(0, (int)(seconds * 1000))
                .Select(millisecond => millisecond / 1000.0)
                .Where(isBeat),
        ];

    [Fact]
    public void A_counter_beats_at_its_note_value_offset_and_scale()
    {
        var quarters = new BeatCounter();
        quarters.Initialize(0);
        Assert.Equal([0, 0.5, 1], Beats(quarters.CheckBeat, 1.4));

        var late = new BeatCounter
        {
            BeatValue = BeatValue.EighthBeat,
            BeatOffset = BeatValue.SixteenthBeat,
            NegativeBeatOffset = true,
            BeatScalar = 2,
        };
        late.Initialize(0);
        // An eighth lasts 0.25 s and doubles to 0.5 s; the sixteenth's offset doubles to 0.25 s,
        // so beats fall at 0.25, 0.75 and 1.25.
        Assert.Equal([0.25, 0.75, 1.25], Beats(late.CheckBeat, 1.5));

        var once = new BeatCounter { BeatValue = BeatValue.None };
        once.Initialize(0);
        Assert.Equal([0], Beats(once.CheckBeat, 2));
    }

    [Fact]
    public void A_pattern_repeats()
    {
        var pattern = new PatternCounter
        {
            BeatValues = [BeatValue.QuarterBeat, BeatValue.EighthBeat, BeatValue.EighthBeat],
        };
        pattern.Initialize(0);
        // The lengths 0.5, 0.25 and 0.25 add up to 1 s, where the pattern starts over.
        Assert.Equal([0, 0.5, 0.75, 1, 1.5], Beats(pattern.CheckBeat, 1.7));
    }

    [Fact]
    public void Missed_beats_follow_frame_by_frame()
    {
        using var host = GameHost.Start();
        var contexts = Contexts.sharedInstance;
        var counter = new BeatCounter { BeatType = BeatType.UpBeat };
        counter.Initialize(0);
        contexts.audio.CreateEntity().AddBeatCounter(counter);
        var beats = new BeatCounterSystem(contexts);
        var cleanup = new AudioCleanupSystems(contexts);
        // Beats at 0, 0.5 and 1 are now due together. The clock then stands still, so three passes
        // tell one each and the fourth has none.
        host.Clock.Advance(1.4);

        var told = new List<bool>();
        for (var i = 0; i < 4; i++)
        {
            beats.Execute();
            told.Add(contexts.audio.isUpBeat);
            cleanup.Cleanup();
        }
        Assert.Equal([true, true, true, false], told);
    }
}
