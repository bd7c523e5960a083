namespace Tormel.Game.Base.Games;

/// <summary>A game that the app can host: its name and the systems that run while it is played.</summary>
public interface IGame
{
    /// <summary>Unique; assets and saved keys of the game begin with it.</summary>
    string Name { get; }

    /// <summary>Run in every frame before events are delivered.</summary>
    Feature? ViewBarrierSystems { get; }

    /// <summary>Run in every frame after all events were delivered.</summary>
    Feature? AfterEventsBarrierSystems { get; }

    /// <summary>Forgets the systems, so that the next start makes new ones.</summary>
    void Reset();
}
