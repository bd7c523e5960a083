/// <summary>Number of main-track levels won, which is also the next one counted from 0.</summary>
[Unique, Event(Any)]
public sealed class CompletedLevelsComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class HighestLevelComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class TotalLevelsComponent : IComponent
{
    public int Value;
}

[GameState, Unique]
public sealed class TotalLevelStartsComponent : IComponent
{
    public int Value;
}

[GameState, Unique]
public sealed class TotalLevelStartsFirstSessionComponent : IComponent
{
    public int Value;
}

[GameState, Unique]
public sealed class TotalLevelCompletesComponent : IComponent
{
    public int Value;
}

[GameState, Unique]
public sealed class TotalLevelCompletesFirstSessionComponent : IComponent
{
    public int Value;
}

[GameState, Unique]
public sealed class TotalLevelRetriesComponent : IComponent
{
    public int Value;
}
