namespace Tormel.Entities;

/// <summary>A part of the game's logic. What it does when, its further interfaces say.</summary>
public interface ISystem;

/// <summary>Runs once, when its list is started.</summary>
public interface IInitializeSystem : ISystem
{
    void Initialize();
}

/// <summary>Runs every frame.</summary>
public interface IExecuteSystem : ISystem
{
    void Execute();
}

/// <summary>Runs every frame, after all systems have executed.</summary>
public interface ICleanupSystem : ISystem
{
    void Cleanup();
}

/// <summary>Runs once, when its list is ended.</summary>
public interface ITearDownSystem : ISystem
{
    void TearDown();
}

/// <summary>Collects changes between its runs, as long as it is active.</summary>
public interface IReactiveSystem : IExecuteSystem
{
    void Activate();

    /// <summary>Stops collecting and forgets what was collected.</summary>
    void Deactivate();

    /// <summary>Forgets what was collected.</summary>
    void Clear();
}
