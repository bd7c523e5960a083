namespace Tormel.Game.Base.Loading;

/// <summary>
/// One step of the start-up. What it makes stands in its public members, where later steps find it with
/// <see cref="LoaderCollection.GetLoader{T}"/>.
/// </summary>
public abstract class Loader(string name)
{
    /// <summary>Raised once, just before <see cref="IsLoaded"/> becomes true.</summary>
    public event Action<Loader>? OnLoaderFinished;

    public string Name { get; } = name;
    public bool IsLoaded { get; private set; }

    /// <summary>Milliseconds that <see cref="Load"/> took.</summary>
    public double Duration { get; private set; }

    /// <summary>The step's own work. Without any, it stands in for something that a desktop doesn't have.</summary>
    protected virtual Task Load(LoaderCollection loaders) => Task.CompletedTask;

    internal async Task LoadAsync(LoaderCollection loaders, PerformanceService profiler)
    {
        profiler.StartWatch(GetType());
        await Load(loaders);
        Duration = profiler.StopWatch(GetType());
        await Task.Yield();
        OnLoaderFinished?.Invoke(this);
        IsLoaded = true;
    }
}
