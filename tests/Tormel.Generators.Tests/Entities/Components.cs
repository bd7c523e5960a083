using Tormel.Entities;

// A small world of its own, so that these tests don't move with the game.

public sealed class GameAttribute() : ContextAttribute("Game");

public sealed class InputAttribute() : ContextAttribute("Input");

[Unique]
public sealed class LevelComponent : IComponent
{
    public int Value;
}

public sealed class NameComponent : IComponent
{
    public string Value;
    public string? Title;
}

public sealed class MovedOutComponent : IComponent;

[Unique]
public sealed class PausedComponent : IComponent;

[Game, Input]
public sealed class DestroyedComponent : IComponent;
