using Tormel.Game.Blocks.Levels.Counters;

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

/// <summary>Number of main-track levels won, which is also the next one counted from 0.</summary>
[Unique, Event(Any), Saved(LevelSaves.CompletedLevelsKey, 0)]
public sealed class CompletedLevelsComponent : IComponent
{
    public int Value;
}

[GameState, Unique, Saved("Tormel.TotalLevelCompletes", 0)]
public sealed class TotalLevelCompletesComponent : IComponent
{
    public int Value;
}

[GameState, Unique, Saved("Tormel.TotalLevelCompletesFirstSession", 0)]
public sealed class TotalLevelCompletesFirstSessionComponent : IComponent
{
    public int Value;
}

[GameState, Unique, Saved("Tormel.TotalLevelRetries", 0)]
public sealed class TotalLevelRetriesComponent : IComponent
{
    public int Value;
}

[GameState, Unique, Saved("Tormel.TotalLevelStart", 0)]
public sealed class TotalLevelStartsComponent : IComponent
{
    public int Value;
}

[GameState, Unique, Saved("Tormel.TotalLevelStartsFirstSession", 0)]
public sealed class TotalLevelStartsFirstSessionComponent : IComponent
{
    public int Value;
}

[Unique, Saved("Tormel.Level.TotalLevels", 0)]
public sealed class TotalLevelsComponent : IComponent
{
    public int Value;
}

[Unique, Saved(LevelSaves.HighestLevelKey, 0)]
public sealed class HighestLevelComponent : IComponent
{
    public int Value;
}
