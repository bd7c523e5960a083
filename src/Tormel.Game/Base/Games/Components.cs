using Tormel.Game.Base.Games;

/// <summary>One entity a game that the app can host.</summary>
[App]
public sealed class GameComponent : IComponent
{
    [PrimaryEntityIndex]
    public string GameName;
    public IGame Game;
}

/// <summary>Marks the game that is running.</summary>
[App, Unique, Event(Any), Event(Any, Removed)]
public sealed class ActiveGameComponent : IComponent;

/// <summary>The game to run next; an empty name ends the running one.</summary>
[App, Unique]
public sealed class RequestGameSwitchComponent : IComponent
{
    public string Value;
}

/// <summary>The game during which the entity was made; it ends with that game.</summary>
[Audio, Config, Game, GameState, Input]
public sealed class GameTagComponent : IComponent
{
    [EntityIndex]
    public string Value;
}

namespace Brisquell
{
    /// <summary>The builder is open, and the puzzle waits behind it.</summary>
    [Brisquell, Unique]
    public sealed class GameActiveComponent : IComponent;
}
