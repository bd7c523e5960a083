using Tormel.Game.Features.Progression.Lives;

/// <summary>How many lives each kind of game gives.</summary>
[Unique]
public sealed class LifeCategoryDictionaryComponent : IComponent
{
    public Dictionary<string, ScriptableLifeCategoryData> Value;
}

/// <summary>One entity a kind of lives.</summary>
[Event(Any)]
public sealed class LivesLeftComponent : IComponent
{
    [PrimaryEntityIndex]
    public string CategoryId;
    public int Amount;
}

[Cleanup(DestroyEntity, Order = 8)]
public sealed class LifeOperationRequestComponent : IComponent
{
    public string LifeCategoryId;
    public LifeOperation OperationType;
    public int Amount;
}

/// <summary>Fill up the lives of this kind.</summary>
[Cleanup(DestroyEntity, Order = 36)]
public sealed class ResetLifeRequestComponent : IComponent
{
    public string Value;
}
