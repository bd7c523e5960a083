namespace Tormel.Entities;

/// <summary>
/// An ordered list of systems that is a system itself. Changes of the list count from <see cref="Commit"/> on, which may
/// also happen while the list runs: then what was taken out no longer runs, and what is new waits for the next pass.
/// </summary>
public class Systems : IInitializeSystem, IExecuteSystem, ICleanupSystem, ITearDownSystem
{
    readonly SystemOrder order = new();
    ISystem[] members = [];
    IInitializeSystem[] initialize = [];
    IExecuteSystem[] execute = [];

    /// <summary>By system what it waits for; null = it runs in every frame.</summary>
    Collector?[] awaited = [];
    ICleanupSystem[] cleanup = [];
    ITearDownSystem[] tearDown = [];
    bool committed;

    public IReadOnlyList<ISystem> InitializeSystems => initialize;
    public IReadOnlyList<ISystem> ExecuteSystems => execute;
    public IReadOnlyList<ISystem> CleanupSystems => cleanup;
    public IReadOnlyList<ISystem> TearDownSystems => tearDown;

    internal SystemOrder Order => order;

    public Systems Add(ISystem system)
    {
        order.Add(new Placement(system));
        return this;
    }

    /// <summary>Adds a system that must run after or before others of these types.</summary>
    /// <param name="folder">The list to put it into, found when a list that holds both is committed; null = this one.</param>
    public Systems Insert(
        ISystem system,
        Type? folder = null,
        Type? after = null,
        Type? before = null
    )
    {
        var placement = new Placement(system, folder, after, before);
        if (folder is null)
            order.Add(placement);
        else
            order.Send(placement);
        return this;
    }

    /// <summary>Takes it out, with everything that it has put into other lists. Does nothing when it isn't there.</summary>
    public void Remove(ISystem system) => order.Remove(system);

    /// <summary>Brings this list and those inside it up to date.</summary>
    public void Commit()
    {
        var lists = SystemOrder.Deliver(this);
        foreach (var list in lists)
            list.Arrange();
        foreach (var lost in lists.SelectMany(list => list.order.Undelivered))
            Miss(lost.System, lost.Folder!);
    }

    /// <summary>
    /// A system in this list or below is meant for a list that isn't there. A part of the game waits until it is put into
    /// the whole; for the whole itself it is a mistake.
    /// </summary>
    protected virtual void Miss(ISystem system, Type folder) { }

    void Arrange()
    {
        committed = true;
        members = order.Sort();
        initialize = [.. members.OfType<IInitializeSystem>()];
        execute = [.. members.OfType<IExecuteSystem>()];
        awaited = Array.ConvertAll(execute, system => (system as IAwaiting)?.Awaited);
        cleanup = [.. members.OfType<ICleanupSystem>()];
        tearDown = [.. members.OfType<ITearDownSystem>()];
    }

    void CommitFirst()
    {
        if (!committed)
            Commit();
    }

    public void Initialize()
    {
        CommitFirst();
        var pass = members;
        foreach (var system in initialize)
            if (StillIn(pass, system))
                try
                {
                    system.Initialize();
                }
                catch (Exception error) when (FailedSystem.Note(error, system)) { }
    }

    public void Execute()
    {
        CommitFirst();
        var pass = members;
        var (systems, collectors) = (execute, awaited);
        for (var i = 0; i < systems.Length; i++)
        {
            // Hundreds of systems have nothing to do in a frame. Looking is faster than asking each of them.
            if (collectors[i] is { Count: 0 })
                continue;
            var system = systems[i];
            if (StillIn(pass, system))
                try
                {
                    system.Execute();
                }
                catch (Exception error) when (FailedSystem.IsTaken(error, system)) { }
        }
    }

    public void Cleanup()
    {
        CommitFirst();
        var pass = members;
        foreach (var system in cleanup)
            if (StillIn(pass, system))
                try
                {
                    system.Cleanup();
                }
                catch (Exception error) when (FailedSystem.IsTaken(error, system)) { }
    }

    public void TearDown()
    {
        CommitFirst();
        var pass = members;
        foreach (var system in tearDown)
            if (StillIn(pass, system))
                try
                {
                    system.TearDown();
                }
                catch (Exception error) when (FailedSystem.Note(error, system)) { }
    }

    bool StillIn(ISystem[] pass, ISystem system) =>
        pass == members || Array.IndexOf(members, system) >= 0;

    public void ActivateReactiveSystems()
    {
        CommitFirst();
        foreach (var system in execute)
            if (system is Systems list)
                list.ActivateReactiveSystems();
            else
                (system as IReactiveSystem)?.Activate();
    }

    /// <summary>They stop collecting and forget what they have collected.</summary>
    public void DeactivateReactiveSystems()
    {
        foreach (var system in execute)
            if (system is Systems list)
                list.DeactivateReactiveSystems();
            else
                (system as IReactiveSystem)?.Deactivate();
    }

    public void ClearReactiveSystems()
    {
        foreach (var system in execute)
            if (system is Systems list)
                list.ClearReactiveSystems();
            else
                (system as IReactiveSystem)?.Clear();
    }

    public override string ToString() => GetType().Name;
}
