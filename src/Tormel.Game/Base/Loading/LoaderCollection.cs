namespace Tormel.Game.Base.Loading;

/// <summary>
/// Runs the steps of the start-up. Each begins as soon as all that it waits for has finished, so that steps which
/// don't need each other overlap.
/// </summary>
public sealed class LoaderCollection(PerformanceService profiler, ILoadingProgress progress)
{
    readonly Dictionary<Type, StartupStep> steps = [];
    readonly Dictionary<Type, List<Type>> waitsFor = [];
    readonly HashSet<Type> urgent = [];
    readonly List<StartupStep> notStarted = [];
    readonly List<StartupStep> running = [];
    readonly TaskCompletionSource allLoaded = new(
        TaskCreationOptions.RunContinuationsAsynchronously
    );

    int failed;

    public int Count => steps.Count;

    /// <summary>A step failed, and none is left that doesn't wait for it.</summary>
    public bool IsStuck => failed > 0 && running.Count == failed;

    public IEnumerable<Loader> Loaders => steps.Values.Select(step => step.Loader);

    /// <summary>Steps that have begun and not finished, by name.</summary>
    public IEnumerable<string> Running => running.Select(step => step.Loader.Name);

    /// <summary>A step failed; those that wait for it never start.</summary>
    public event Action<Loader, Exception>? Failed;

    public void Add(StartupStep step) => steps.Add(step.Key, step);

    /// <summary>The finished step of a key, to use what it made.</summary>
    public T GetLoader<T>()
        where T : class => (T)(object)steps[typeof(T)].Loader;

    /// <summary>Orders the steps; <paramref name="first"/> and what it needs go before others that are ready.</summary>
    public void PrepareLoading(Type first)
    {
        foreach (var step in steps.Values)
        {
            if (HasTwice(step.After) || HasTwice(step.Before))
                throw new InvalidOperationException($"{step.Key.Name} has repeated dependencies");
            foreach (var later in step.Before)
                WaitsFor(later).Add(step.Key);
            if (step.After.Length > 0)
                WaitsFor(step.Key).AddRange(step.After);
        }
        notStarted.AddRange(
            TopologySort.GetOrder(steps.Values, step =>
                waitsFor.GetValueOrDefault(step.Key, []).Select(key => steps[key])
            )
        );
        MarkUrgent(first);
    }

    /// <summary>Ends when every step has finished; never if one of them fails.</summary>
    public async Task Load()
    {
        await Task.Yield();
        StartReady();
        await allLoaded.Task;
    }

    /// <summary>Lets running steps end and starts no more.</summary>
    public void StopLoading()
    {
        notStarted.Clear();
        waitsFor.Clear();
    }

    void StartReady()
    {
        var ready = notStarted.Where(step => !waitsFor.ContainsKey(step.Key)).ToArray();
        notStarted.RemoveAll(step => !waitsFor.ContainsKey(step.Key));
        running.AddRange(ready);
        foreach (var step in ready.OrderByDescending(step => urgent.Contains(step.Key)))
            _ = Run(step);
        if (running.Count == 0 && notStarted.Count == 0)
            allLoaded.TrySetResult();
    }

    async Task Run(StartupStep step)
    {
        step.Loader.OnLoaderFinished += _ => OnFinished(step);
        try
        {
            await step.Loader.LoadAsync(this, profiler);
        }
        catch (Exception error)
        {
            failed++;
            Failed?.Invoke(step.Loader, error);
        }
    }

    void OnFinished(StartupStep step)
    {
        progress.NextStep();
        running.Remove(step);
        foreach (var (key, needed) in waitsFor.ToArray())
        {
            needed.RemoveAll(type => type == step.Key);
            if (needed.Count == 0)
                waitsFor.Remove(key);
        }
        StartReady();
    }

    void MarkUrgent(Type key)
    {
        if (!urgent.Add(key))
            return;
        foreach (var needed in steps[key].After)
            MarkUrgent(needed);
    }

    List<Type> WaitsFor(Type key) =>
        waitsFor.TryGetValue(key, out var list) ? list : waitsFor[key] = [];

    static bool HasTwice(Type[] types) => types.Distinct().Count() < types.Length;
}
