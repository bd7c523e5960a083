namespace Tormel.Entities;

/// <summary>An ordered list of systems that is a system itself. A feature's constructor is its table of contents.</summary>
public class Feature : IInitializeSystem, IExecuteSystem, ICleanupSystem, ITearDownSystem
{
    readonly List<ISystem> systems = [];

    public Feature() { }

    /// <param name="name">For the reader only.</param>
    public Feature(string name) { }

    public Feature Add(ISystem system)
    {
        systems.Add(system);
        return this;
    }

    public void Remove(ISystem system) => systems.Remove(system);

    public void Commit() { }

    public void Initialize()
    {
        foreach (var system in systems.ToArray())
            (system as IInitializeSystem)?.Initialize();
    }

    public void Execute()
    {
        foreach (var system in systems.ToArray())
            (system as IExecuteSystem)?.Execute();
    }

    public void Cleanup()
    {
        foreach (var system in systems.ToArray())
            (system as ICleanupSystem)?.Cleanup();
    }

    public void TearDown()
    {
        foreach (var system in systems.ToArray())
            (system as ITearDownSystem)?.TearDown();
    }
}
