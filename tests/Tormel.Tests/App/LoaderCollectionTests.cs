using Tormel.Engine;
using Tormel.Game.Base.Loading;
using Xunit;

namespace Tormel.Tests.App;

public sealed class LoaderCollectionTests : IDisposable
{
    readonly Host host = GameHost.Start();
    readonly LoadingProgress progress = new();
    readonly List<string> started = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Steps_overlap_and_the_urgent_ones_begin_first()
    {
        var b = new Step<int>(started, "b");
        var loading = Load(
            typeof(Step<byte>),
            new(new Step<char>(started, "a")),
            new(b) { Before = [typeof(Step<long>)] },
            new(new Step<long>(started, "after b")),
            new(new Step<byte>(started, "urgent")) { After = [typeof(Step<short>)] },
            new(new Step<short>(started, "needed for urgent"))
        );
        host.Run(0.1);
        Assert.Equal(["needed for urgent", "a", "b", "urgent"], started);
        b.Done.SetResult();
        host.Run(0.1);
        Assert.Equal("after b", started[^1]);
        Assert.True(loading.IsCompleted);
    }

    [Fact]
    public void A_failed_step_holds_up_only_those_that_wait_for_it()
    {
        var a = new Step<int>(started, "a");
        var loading = Load(
            typeof(Step<int>),
            new(a),
            new(new Step<byte>(started, "after a")) { After = [typeof(Step<int>)] },
            new(new Step<char>(started, "alone"))
        );
        a.Done.SetException(new IOException("no"));
        host.Run(1);
        Assert.Equal(["a", "alone"], started);
        Assert.False(loading.IsCompleted);
    }

    [Fact]
    public void Steps_that_wait_for_each_other_are_refused()
    {
        var error = Assert.Throws<RecursiveDependencyException>(() =>
        {
            _ = Load(
                typeof(Step<int>),
                new(new Step<int>(started, "a")) { After = [typeof(Step<byte>)] },
                new(new Step<byte>(started, "b")) { After = [typeof(Step<int>)] }
            );
        });
        Assert.StartsWith(
            "Dependency Recursion found: " + typeof(Step<int>).FullName,
            error.Message
        );
        Assert.Empty(started);
    }

    [Fact]
    public void The_bar_eases_from_step_to_step_and_never_runs_over()
    {
        progress.Total = 39;
        Assert.Equal(1 / 39f, progress.Value, 4);
        for (var step = 0; step < 5; step++)
            progress.NextStep();
        Assert.Equal(5 / 39f, progress.Value, 4);
        host.Run(0.5);
        Assert.Equal(5.5f / 39, progress.Value, 4);
        progress.LastStep();
        progress.NextStep();
        Assert.Equal(1, progress.Value);
    }

    Task Load(Type first, params StartupStep[] steps)
    {
        var loaders = new LoaderCollection(new PerformanceService(), progress);
        foreach (var step in steps)
            loaders.Add(step);
        loaders.PrepareLoading(first);
        return loaders.Load();
    }

    /// <summary>The type parameter only gives each step a key of its own.</summary>
    sealed class Step<T>(List<string> started, string name) : Loader(name)
    {
        public TaskCompletionSource Done { get; } = new();

        protected override Task Load(LoaderCollection loaders)
        {
            started.Add(Name);
            return typeof(T) == typeof(int) ? Done.Task : Task.CompletedTask;
        }
    }
}
