using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Engine.Time;
using Xunit;

namespace Tormel.Tests.Engine.Time;

public class MainThreadTests
{
    [Fact]
    public void Work_from_other_threads_runs_once_in_its_order_also_when_a_part_fails()
    {
        var thread = new MainThread();
        var done = "";
        var errors = new List<Exception>();
        var worker = new Thread(() =>
        {
            thread.Queue(() => done += "a");
            thread.Queue(() => throw new IOException());
            thread.Queue(() => done += "b");
        });
        worker.Start();
        worker.Join();
        thread.Turn(errors.Add);
        thread.Turn(errors.Add);
        Assert.Equal("ab", done);
        Assert.IsType<IOException>(Assert.Single(errors));
    }

    [Fact]
    public void Work_that_was_called_off_ends_silently_and_work_that_took_too_long_does_not()
    {
        var thread = new MainThread();
        var errors = new List<Exception>();
        thread.Post(_ => throw new OperationCanceledException(new CancellationToken(true)), null);
        thread.Post(_ => throw new TaskCanceledException("slow", new TimeoutException()), null);
        thread.Turn(errors.Add);
        Assert.Equal("slow", Assert.Single(errors).Message);
    }

    [Fact]
    public void The_game_may_begin_on_one_thread_and_go_on_with_another()
    {
        Host? begun = null;
        var beside = new Thread(() =>
            begun = new Host(new() { Store = new MemoryStore(), ContentFolder = "" })
        );
        beside.Start();
        beside.Join();
        using var host = begun!;
        host.Step();
        var isDone = false;
        host.MainThread.Queue(() => isDone = true);
        Assert.True(isDone);
    }
}
