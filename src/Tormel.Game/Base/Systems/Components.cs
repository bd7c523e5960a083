using Tormel.Game.Base.Systems;

/// <summary>The list of systems that runs once a frame.</summary>
[App, Unique]
public sealed class AppSystemsComponent : IComponent
{
    public AppSystems value;
}

/// <summary>Where the active game's systems run, before events are delivered.</summary>
[App, Unique]
public sealed class AppSystemsViewBarrierComponent : IComponent
{
    public Feature Value;
}

/// <summary>Where systems run that must see what event listeners did.</summary>
[App, Unique]
public sealed class AppSystemsAfterEventsBarrierComponent : IComponent
{
    public Feature Value;
}

/// <summary>The way back to the game's thread for work that ended elsewhere.</summary>
[App, Unique]
public sealed class MainThreadDispatcherComponent : IComponent
{
    public MainThread Value;
}

/// <summary>The entity ends with the frame; listeners hear of it before that.</summary>
[App, Audio, Game, GameState, Input, Brisquell, BrisquellTutorial, Event(Self, priority: 999)]
[Cleanup(DestroyEntity, Order = 1, Context = "App")]
[Cleanup(DestroyEntity, Order = 2, Context = "Audio")]
[Cleanup(DestroyEntity, Order = 17, Context = "Game")]
[Cleanup(DestroyEntity, Order = 1, Context = "GameState")]
[Cleanup(DestroyEntity, Order = 3, Context = "Input")]
[Cleanup(DestroyEntity, Order = 18, Context = "Brisquell")]
[Cleanup(DestroyEntity, Order = 1, Context = "BrisquellTutorial")]
public sealed class DestroyedComponent : IComponent;
