[Unique]
public sealed class TrackLevelStartComponent : IComponent;

[Unique]
public sealed class LevelStartTimestampComponent : IComponent
{
    public DateTime Value;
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

/// <summary>A number that the game may add to the event of a level's end.</summary>
[Unique]
public sealed class LevelTrackingMetaData1 : IComponent
{
    public int Value;
}

/// <summary>A number that the game may add to the event of a level's end.</summary>
[Unique]
public sealed class LevelTrackingMetaData2 : IComponent
{
    public int Value;
}

/// <summary>A number that the game may add to the event of a level's end.</summary>
[Unique]
public sealed class LevelTrackingMetaData3 : IComponent
{
    public int Value;
}
