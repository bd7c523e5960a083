/// <summary>The skin in use, one entity a type.</summary>
[Event(Any)]
public sealed class SkinSelectedComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Type;
    public string Id;
    public string Method;
}

public sealed class SkinPreviousSelectedComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Type;
    public string Id;
}

/// <summary>Seconds before a new skin is put on.</summary>
public sealed class SkinAutoSelectDelayComponent : IComponent
{
    public float Value;
}

[Unique, Event(Any)]
public sealed class SkinSelectorOpenComponent : IComponent;

public sealed class SkinChangedTrackRequestComponent : IComponent;
