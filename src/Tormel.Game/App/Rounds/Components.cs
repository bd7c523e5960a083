/// <summary>Play begins: from the main menu, or at once where there is none.</summary>
[GameState, Unique, Event(Any), Cleanup(DestroyEntity, Order = 2)]
public sealed class StartRoundComponent : IComponent;

[GameState, Unique, Event(Any)]
public sealed class RoundStartedComponent : IComponent;

[GameState, Unique, Event(Any)]
public sealed class ScoreComponent : IComponent
{
    public int Value;
}

[GameState, Unique, Event(Any)]
public sealed class HighScoreComponent : IComponent
{
    public int Value;
}
