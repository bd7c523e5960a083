/*
 * Checks timers, delayed and loose tasks, date and span conversions, and the settings store. Time
 * passes when a test runs or steps its game host, so waits of seconds are counted on the host's
 * clock; the race of two tasks also sleeps, because cancellation is heard on another thread.
 * Dispose ends the game and then demands an empty game.Errors, so a test that provokes an error
 * has to clear the list itself.
 */
using System.Text.Json;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Time.Timers;
using Tormel.Library.Async;
using Tormel.Library.Storage;
using Tormel.Library.Time;
using Xunit;
using AsyncExtensions = Tormel.Library.Async.AsyncExtensions;
using TaskExtensions = Tormel.Library.Async.TaskExtensions;

namespace Tormel.Library.Tests;

public sealed class TimeTests : IDisposable
{
    readonly LibraryGame game = new();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AStopwatchStandsStillWhilePaused()
    {
        var timer = ScaledStageTimer.FromStarted();
        game.Host.Run(2);
        timer.Pause();
        // These 5 seconds fall into the pause and must not be counted.
        game.Host.Run(5);
        timer.Resume();
        Assert.Equal(2, timer.Time.TotalSeconds, 2);
        // Reaching means going past: a timer has not reached the very time it shows.
        Assert.False(timer.HasReached(timer.Time));

        var real = UnscaledStageTimer.FromStarted();
        // A time scale of zero stops the scaled timer at 2, while the unscaled one goes on
        // counting.
        game.Host.Clock.TimeScale = 0;
        game.Host.Run(1);
        Assert.Equal(2, timer.Time.TotalSeconds, 2);
        Assert.Equal(1, real.Time.TotalSeconds, 2);
    }

    [Fact]
    public void AWaitThatIsCancelledIsOver()
    {
        using var cancelling = new CancellationTokenSource();
        var wait = ScaledStageTimer.Await(TimeSpan.FromSeconds(9), cancelling.Token);
        game.Host.Run(1);
        Assert.False(wait.IsCompleted);
        cancelling.Cancel();
        game.Host.Step();
        // Cancelling ends the wait early as a success, so whoever awaits it gets no exception.
        Assert.True(wait.IsCompletedSuccessfully);
        // With a token that is already cancelled the wait is over at once, without a step.
        Assert.True(ScaledStageTimer.Await(TimeSpan.FromSeconds(9), cancelling.Token).IsCompleted);
    }

    [Fact]
    public void ADelayedCallIsMadeOnceOrNotAtAll()
    {
        var calls = new List<string>();
        using var cancelling = new CancellationTokenSource();

        // 0.0004 seconds is less than a millisecond, so the call is made before ExecuteWithDelay
        // returns; the list is checked before any step.
        AsyncExtensions.ExecuteWithDelay(0.0004f, () => calls.Add("at once"));
        AsyncExtensions.ExecuteWithDelay(0.5f, () => calls.Add("late"));
        AsyncExtensions.ExecuteWithDelay(0.5f, () => calls.Add("never"), cancelling.Token);
        Assert.Equal(["at once"], calls);
        game.Host.Run(0.2);
        cancelling.Cancel();
        game.Host.Run(1);

        Assert.Equal(["at once", "late"], calls);
        // GetResult throws the exception itself, where Wait or Result would wrap it in an
        // AggregateException.
        Assert.Throws<ArgumentOutOfRangeException>(() =>
            AsyncExtensions.ExecuteWithDelayAsync(-2, () => { }).GetAwaiter().GetResult()
        );
    }

    [Fact]
    public void TheFirstOfTwoWinsAndTheOtherIsCancelled()
    {
        var cancelled = false;
        // The second task ends after 0.5 seconds and wins. The first ends only because it is
        // cancelled for that, and must not be taken for the winner although it ends without an
        // error.
        var race = TaskExtensions.AwaitCompleteFirstOrSecond(
            // It ends without an error in the moment in which it is cancelled.
            token =>
            {
                var end = new TaskCompletionSource();
                token.Register(() =>
                {
                    cancelled = true;
                    end.SetResult();
                });
                return end.Task;
            },
            _ => game.Host.Scope.Delay(0.5),
            default
        );
        game.Host.Run(1);
        // Who is cancelled hears of it on another thread.
        for (var looks = 0; !race.IsCompleted && looks < 5000; looks++)
        {
            // The sleep gives the other thread time, and the short run lets the host do what was
            // handed to its thread. The limit of 5000 looks keeps a race that never ends from
            // hanging the tests.
            Thread.Sleep(1);
            game.Host.Run(0.02);
        }

        Assert.True(race.IsCompletedSuccessfully);
        race.RunAsync(wasFirst => Assert.False(wasFirst));
        Assert.True(cancelled);
    }

    [Fact]
    public void ErrorsOfLooseTasks()
    {
        // The runner puts a context of its own before each test.
        SynchronizationContext.SetSynchronizationContext(game.Host.MainThread);
        var heard = new List<string>();
        var failed = Task.FromException(new FormatException("odd"));

        // The handler gets the error and nothing is thrown again, so this call adds nothing to
        // game.Errors.
        failed.FireAndForget(error => heard.Add(error.Message), rethrowException: false);
        failed.FireAndForget<FormatException>(error => heard.Add("mended"), _ => false);
        // Where the predicate says true, the handler is not called: "no" is missing from what was
        // heard.
        failed.FireAndForget<FormatException>(_ => heard.Add("no"), _ => true);
        failed.FireAndForget(null);
        game.Host.Step();

        Assert.Equal(["odd", "mended"], heard);
        // One error of the four calls reaches the game. It is cleared afterwards, or Dispose would
        // fail the test.
        Assert.Equal("odd", Assert.Single(game.Errors).Message);
        game.Errors.Clear();
    }

    [Fact]
    public void RoutinesDoAPieceInEachStep()
    {
        var done = 0;
        // A count of zero calls back at once; a count of two does so in the second step.
        RoutinesService.WaitForFrameCount(0, () => done++);
        Assert.Equal(1, done);
        RoutinesService.WaitForFrameCount(2, () => done++);
        game.Host.Step();
        Assert.Equal(1, done);
        game.Host.Step();
        Assert.Equal(2, done);
    }

    [Fact]
    public void ATaskDoesntRunBesideItself()
    {
        var starts = 0;
        var task = new SingleInstanceTask(() =>
        {
            starts++;
            return game.Host.Scope.Delay(1);
        });
        task.Execute();
        // The first run still has its second to wait, so this call is dropped. It is not kept for
        // later either, or the count at the end would be 3.
        task.Execute();
        Assert.Equal(1, starts);
        game.Host.Run(2);
        task.Execute();
        Assert.Equal(2, starts);
    }

    [Fact]
    public void DatesAndSpans()
    {
        var date = new DateTime(2024, 2, 29, 13, 45, 30, 999, DateTimeKind.Utc);
        // The type argument makes the date convert to the serializable form. Milliseconds are cut
        // off, not rounded: 30.999 is stored as 30.
        var stored = JsonSerializer.Serialize<SerializableDateTime>(date);
        Assert.Equal(
            """{"Year":2024,"Month":2,"Day":29,"Hour":13,"Minute":45,"Second":30,"DateTimeKind":1}""",
            stored
        );
        Assert.Equal(
            date.AddMilliseconds(-999),
            JsonSerializer.Deserialize<SerializableDateTime>(stored)
        );
        Assert.Throws<ArgumentOutOfRangeException>(() => SerializableDateTime.None.ToDateTime());
        // The parts are added up and may be negative: 2 hours less 30 minutes are 90 minutes.
        Assert.Equal(
            TimeSpan.FromMinutes(90),
            new SerializableTimeSpan
            {
                Days = 0,
                Hours = 2,
                Minutes = -30,
                Seconds = 0,
                Milliseconds = 0,
            }
        );
        Assert.Equal((29, "29-02-2024"), (date.DaysInMonth(), date.ToStringDMY()));
        Assert.Equal(1.5, DateTime.UnixEpoch.AddSeconds(1.5).DateTimeToUnixTimeStamp());
        Assert.Equal(2, game.Host.Clock.UtcNow.AddSeconds(-2.5).SecondsSince(0));
        Assert.Throws<ArgumentOutOfRangeException>(() =>
            Library.Time.DateTimeExtensions.GetCurrentDateTimeByKind(DateTimeKind.Unspecified)
        );

        // Leading units that are zero are left out, later ones are kept, and parts of a second are
        // dropped. ToStringHMS shows no days, so 26 hours appear as 02.
        string[] texts =
        [
            .. new[] { 0.5, 59, 65, 26 * 3600 }.Select(seconds =>
                TimeSpan.FromSeconds(seconds).ToStringRelevantDHMS()
            ),
            new TimeSpan(26, 3, 0).ToStringHMS(),
        ];
        Assert.Equal(["0s", "59s", "01m 05s", "1d 02h 00m 00s", "02:03:00"], texts);
    }

    [Fact]
    public void ALabelShowsATimerThatOthersMayHaveMade()
    {
        var label = new Label();
        game.Host.Scene.Add(label);
        var view = label.Add(
            new TimerView
            {
                TimerLabel = label,
                TimerId = "round",
                DurationInSeconds = 75,
            }
        );
        view.Setup();
        game.Host.Run(4.5);
        // 75 - 4.5 leaves 70.5 seconds, shown as 70 whole ones.
        Assert.Equal(" 01m 10s", label.Text);
        Assert.Equal(70.5f, TimerService.Instance.FindTimerById("round")!.Seconds, 1);

        label.Destroy();
        // The timer belongs to the service and not to the label, so it goes on after the label is
        // destroyed: 70.5 - 5 = 65.5.
        game.Host.Run(5);
        Assert.Equal(65.5f, TimerService.Instance.FindTimerById("round")!.Seconds, 1);
    }

    [Fact]
    public void StoredValuesOfOtherKinds()
    {
        var store = game.Host.Store;
        store.SetLong("long", long.MinValue);
        Assert.Equal(long.MinValue, store.GetLong("long"));
        // Without a fallback a missing long throws, whereas a missing enum gives its zero value,
        // Sunday, and a missing double gives -1.
        Assert.Throws<FormatException>(() => store.GetLong("none"));
        Assert.Equal(4, store.GetLong("none", 4));
        store.SetEnum("day", DayOfWeek.Friday);
        Assert.Equal(
            (DayOfWeek.Friday, DayOfWeek.Sunday),
            (store.GetEnum<DayOfWeek>("day"), store.GetEnum<DayOfWeek>("none"))
        );

        // A comma is read as the decimal point.
        store.SetString("number", "1,5");
        Assert.Equal(
            (1.5, -1),
            (SettingsStoreUtils.GetDouble("number"), SettingsStoreUtils.GetDouble("none"))
        );
        var now = game.Host.Clock.UtcNow;
        SettingsStoreUtils.SetDateTime("date", now);
        Assert.Equal(now, SettingsStoreUtils.GetDateTime("date"));
        // A stored 2 does not count as true.
        store.SetInt("flag", 2);
        Assert.False(SettingsStoreUtils.GetBool("flag"));
        store.SetFloat("half", 0.5f);

        // Shows the kind under which values are kept: an enum as an integer and a long as a
        // string. Other keys are filtered out and the rest sorted, so the result depends neither
        // on further entries nor on the order of the store.
        Assert.Equal(
            [
                ("day", DataType.Integer),
                ("flag", DataType.Integer),
                ("half", DataType.Float),
                ("long", DataType.String),
            ],
            GetAllSettingsStoreUtil
                .GetAllSettingsStore()
                .Where(entry => entry.Key is "day" or "flag" or "half" or "long")
                .OrderBy(entry => entry.Key)
                .Select(entry => (entry.Key, entry.DataType))
        );
    }
}
