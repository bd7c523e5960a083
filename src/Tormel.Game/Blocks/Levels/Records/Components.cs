using Tormel.Game.Blocks.Levels.Records;

/// <summary>One entity a main-track level.</summary>
[GameState]
public sealed class LevelMetadataComponent : IComponent
{
    [PrimaryEntityIndex]
    public int Index;
}

/// <summary>The level has been won.</summary>
[GameState]
public sealed class CompletedComponent : IComponent;

[GameState, Unique]
public sealed class HighestCompletedLevelComponent : IComponent
{
    public int Value;
}

/// <summary>How the present attempt goes: time, fails, retries, help.</summary>
[Unique]
public sealed class CurrentLevelMetaData : IComponent
{
    public int Level;
    public string Type;
    public LevelMetaData Data;
}

/// <summary>"complete", "fail", "retry" or "skip".</summary>
[Unique]
public sealed class LevelEndResultComponent : IComponent
{
    public string Value;
}

/// <summary>Which special rules the level has.</summary>
[Unique]
public sealed class LevelMechanicsTrackingDataComponent : IComponent
{
    public string Value;
}

[Unique]
public sealed class LevelStartTimestampComponent : IComponent
{
    public DateTime Value;
}

[Unique]
public sealed class PowerUpsUsedComponent : IComponent
{
    public int Value;
}
