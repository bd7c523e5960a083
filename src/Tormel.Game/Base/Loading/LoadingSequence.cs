using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Loading;

/// <summary>Runs the start-up once, and knows how far it is or where it got stuck.</summary>
public sealed class LoadingSequence
{
    /// <summary>Seconds without any progress after which the player is told.</summary>
    const double Patience = 20;

    readonly PerformanceService profiler = new();
    readonly LoadingProgress progress = new();
    readonly LoaderCollection loaders;
    LoadingFailure? failedStep;
    int lastStep = -1;
    double lastChange;

    public bool IsComplete { get; private set; }

    /// <summary>Why the start-up doesn't go on; nothing while it does.</summary>
    public LoadingFailure? Failure { get; private set; }

    public float Progress => IsComplete ? 1 : progress.Value;

    /// <summary>What each step took.</summary>
    public PerformanceService Profiler => profiler;

    public LoadingSequence(Func<LoadingProgress, IEnumerable<StartupStep>> steps, Type first)
    {
        loaders = new LoaderCollection(profiler, progress);
        loaders.Failed += (loader, error) => Note(new(loader.Name, error));
        foreach (var step in steps(progress))
            loaders.Add(step);
        loaders.PrepareLoading(first);
        progress.Total = loaders.Count;
    }

    public async Task Start()
    {
        await loaders.Load();
        IsComplete = true;
        Tracking.Instance.TrackLoadingEnd(profiler.EndLoading());
        Log.Info("Loading finished.");
    }

    public T GetLoader<T>()
        where T : class => loaders.GetLoader<T>();

    public void Update()
    {
        if (IsComplete)
            return;
        var now = Host.Current.Clock.UnscaledTime;
        if (now - lastChange <= Patience)
            profiler.SetFrame(Host.Current.Clock.Frame);
        if (progress.Step != lastStep)
        {
            (lastStep, lastChange) = (progress.Step, now);
            if (Failure is { Error: null })
                Failure = null;
            return;
        }
        // Who can play doesn't miss what is still to come.
        if (GameStateService.Instance.IsGameReady)
            return;
        if (loaders.IsStuck || now - lastChange > Patience)
            Failure ??= failedStep ?? new(string.Join(", ", loaders.Running), null);
    }

    public void Stop() => loaders.StopLoading();

    /// <summary>The game can't go on, whatever the other steps do.</summary>
    public void Fail(string step, Exception error)
    {
        var failure = new LoadingFailure(step, error);
        Note(failure);
        if (Failure?.Error == null)
            Failure = failure;
    }

    /// <summary>The first failure is the one to tell; others may only follow from it.</summary>
    void Note(LoadingFailure failure)
    {
        // Steps that run side by side may trip over the same mistake.
        if (failedStep?.Message == failure.Message)
            return;
        failedStep ??= failure;
        Host.Current.Settings.OnError(failure.Error!);
    }
}
