/*
 * Checks the in-memory event log against a whole running game rather than a bare host. Events
 * reach it from the loading sequence, from Kestrune calls and from Tracking, and the tests read
 * them back as names, values or text. Counters that Kestrune keeps go to the store, which the
 * tests read directly. Two tests also listen to the engine's static log and detach before they
 * end.
 */
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Main;
using Xunit;

namespace Tormel.Tests.Services.Analytics;

public sealed class EventLogTests : IDisposable
{
    readonly MemoryStore store = new();
    readonly TormelGame game;

    public EventLogTests() =>
        game = TormelGame.Start(new() { Store = store, ContentFolder = GameHost.Content });

    public void Dispose() => game.Dispose();

    static EventLog Events => EventLog.Instance;

    [Fact]
    public void The_start_tells_how_long_each_step_took_then_how_long_all_did()
    {
        game.Host.Run(2);
        var steps = Events.Events.Where(e => e.Name == "loading_step").ToArray();
        // Comparing distinct names with the profiler's items shows that no loading step is missing
        // from the events.
        Assert.Equal(
            game.Loading.Profiler.Items.Count,
            steps.Select(step => step["step_name"]).Distinct().Count()
        );
        // The cast unboxes, so the duration must have been stored as a long; an int would throw
        // here.
        Assert.All(steps, step => Assert.InRange((long)step["step_duration_msec"]!, 0, 60_000));
        Assert.Single(Events.Events, e => e.Name == "loading_end");
        Assert.NotNull(Events.UserProperties["custom_first_login_time"]);
    }

    [Fact]
    public void Only_the_last_thousand_events_are_kept_and_none_when_the_player_refuses()
    {
        for (var i = 0; i < 1100; i++)
            Kestrune.Event("tap", i);
        Assert.Equal(1000, Events.Events.Count);
        // Of the taps 0 to 1099 the last thousand are 100 to 1099, so the oldest one kept has
        // level 100. The int passed in comes back as a long.
        Assert.Equal(100L, Events.Events.First()["level"]);

        Tracking.Instance.Init();
        Tracking.Instance.SetFirebaseUserProperty("highest_level", "12");
        // Tracking is started and a property set first, so that refusing has something to erase.
        // It empties what was already collected as well as stopping new entries.
        Events.IsAllowed = false;
        var lines = new List<string>();
        void Note(LogLevel level, string line) => lines.Add(line);
        // Neither way of reporting may leave a trace in the engine's log while refused. Note is a
        // named function so that the same handler can be taken off again.
        Log.Written += Note;
        Kestrune.Event("tap", 1);
        Tracking.Instance.Track("win", ("level", 12));
        Log.Written -= Note;
        Assert.Empty(Events.Events);
        Assert.Empty(Events.UserProperties);
        Assert.Empty(lines);
    }

    [Fact]
    public void Levels_are_counted_and_told_with_their_values()
    {
        Kestrune.LevelStarted(7, "L07", Params.New.Set("blocks", 40).Set("mode", "main"));
        Kestrune.LevelFailed(7, "L07");
        Kestrune.LevelFailed(7, "L07");
        Kestrune.LevelFailed(8, "L08");
        Kestrune.LevelCompleted(7, "L07");

        Assert.Equal(
            "level_started level=7 level_id=L07 blocks=40 mode=main",
            Events.Events.First().ToString()
        );
        Assert.Equal(1, store.GetInt("kestrune_level_start_count"));
        // The failures on levels 7, 7 and 8 add up to 3 across levels. The win that follows clears
        // neither failure count.
        Assert.Equal(3, store.GetInt("kestrune_session_level_fail_count"));
        Assert.Equal(2, store.GetInt("kestrune_session_level_recurring_fail_count"));
        Assert.Equal("SUCCESS", store.GetString("kestrune_last_level_state"));
    }

    [Fact]
    public void A_ninth_text_is_refused_but_any_of_the_eight_can_change()
    {
        var log = new List<string>();
        Tormel.Engine.Log.Written += Write;
        var parameters = Params.New;
        // The ninth text, p9, is refused with one log line and no exception. p8 can still change
        // because its place is already taken, and a number does not count towards the eight.
        for (var i = 1; i <= 9; i++)
            parameters.Set($"p{i}", "a");
        parameters.Set("p8", "b").Set("number", 1);
        Tormel.Engine.Log.Written -= Write;

        Kestrune.Event("full", 1, parameters);
        var full = Events.Events.Last();
        Assert.Equal("b", full["p8"]);
        Assert.Null(full["p9"]);
        Assert.Equal(1L, full["number"]);
        Assert.Equal(["You cannot set more than 8 string values for event parameters."], log);

        void Write(Tormel.Engine.LogLevel level, string line) => log.Add(line);
    }

    [Fact]
    public void Features_publish_live_values()
    {
        var ltv = LtvService.Instance;
        ltv.RegisterRetrievingFunction(LtvParam.MaxLevel, () => 12);
        Assert.Equal(12, ltv.RetrieveValue(LtvParam.MaxLevel, 0));
        // Nothing is registered for this value, so the default given by the caller comes back.
        Assert.Equal(3, ltv.RetrieveValue(LtvParam.IdleCollect, 3));
        // The default also sets the type asked for: a string here, while the registered function
        // yields an int.
        Assert.Throws<InvalidCastException>(() => ltv.RetrieveValue(LtvParam.MaxLevel, ""));
        // A negative amount is refused before it is added, so the total stays at 0.
        Assert.Throws<ArgumentOutOfRangeException>(() => ltv.IncreaseAdLtv(-1));
        Assert.Equal(0, ltv.AdLtv);
    }
}
