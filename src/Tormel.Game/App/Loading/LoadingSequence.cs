namespace Tormel.Game.App.Loading;

/// <summary>Runs the start-up once, and knows how far it is or where it got stuck.</summary>
public sealed class LoadingSequence
{
    /// <summary>Seconds without any progress after which the player is told.</summary>
    const double Patience = 20;

    readonly PerformanceService profiler = new();
    readonly LoadingProgress progress = new();
    readonly LoaderCollection loaders;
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
        loaders.Failed += (loader, error) => Fail(loader.Name, error);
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
        profiler.SetFrame(Host.Current.Clock.Frame);
        var now = Host.Current.Clock.UnscaledTime;
        if (progress.Step != lastStep)
        {
            (lastStep, lastChange) = (progress.Step, now);
            if (Failure is { Error: null })
                Failure = null;
        }
        else if (now - lastChange > Patience)
            Failure ??= new(string.Join(", ", loaders.Running), null);
    }

    public void Stop() => loaders.StopLoading();

    /// <summary>The first failure is the one to tell; others may only follow from it.</summary>
    public void Fail(string step, Exception error)
    {
        // Steps that run side by side may trip over the same mistake.
        if (Failure?.Error?.Message == error.Message)
            return;
        if (Failure?.Error == null)
            Failure = new(step, error);
        Host.Current.Settings.OnError(error);
    }
}
