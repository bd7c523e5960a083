[Unique, Event(Any)]
public sealed class ScavengerHuntActiveComponent : IComponent;

/// <summary>The hunt of a level: how many things to find, and seconds to do so.</summary>
[Unique]
public sealed class ScavengerHuntDataComponent : IComponent
{
    public int Level;
    public int LevelID;
    public int Goals;
    public float Time;
}

/// <summary>A hidden thing and the block that it sits on.</summary>
public sealed class ScavengerHuntBlockComponent : IComponent
{
    public int CollectableID;
    public GameEntity LinkedBlock;
}

/// <summary>From the block to the thing hidden on it.</summary>
[BlockRole]
public sealed class ScavengerHuntBlockBridgeComponent : IComponent
{
    public GameEntity Value;
}

/// <summary>How many things of one kind are still hidden.</summary>
[Event(Any)]
public sealed class ScavengerHuntCollectableGroupComponent : IComponent
{
    [PrimaryEntityIndex]
    public int GroupId;
    public int Count;
}

public sealed class ScavengerHuntCollectedComponent : IComponent;

[Event(Any), Cleanup(DestroyEntity, Order = 23)]
public sealed class ScavengerHuntCollectionAnimationComponent : IComponent
{
    public Vector3 StartPosition;
    public Vector3 EndPosition;
    public string Icon;
}

public sealed class ScavengerHuntIconTransformComponent : IComponent
{
    public Node Value;
}

[Event(Any)]
public sealed class ScavengerHuntExtraTimeRequestComponent : IComponent;

[Unique, Event(Any)]
public sealed class ScavengerHuntFinishedComponent : IComponent;

[Unique]
public sealed class ScavengerHuntOverlayComponent : IComponent;

[Unique]
public sealed class ScavengerModeAlreadyTriggeredForTheLevelComponent : IComponent;
