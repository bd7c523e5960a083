[Unique]
public sealed class TrackLevelStartComponent : IComponent;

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
