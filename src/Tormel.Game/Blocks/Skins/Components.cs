using Tormel.Game.Blocks.Skins;

public sealed class SkinIdComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Value;
}

/// <summary>What the skin dresses: blocks, trails, taps or wins.</summary>
public sealed class SkinTypeComponent : IComponent
{
    public string Value;
}

public sealed class SkinDataComponent : IComponent
{
    public SkinData Value;
}

/// <summary>What the next skin of a type costs.</summary>
[Event(Any)]
public sealed class SkinCostComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Type;
    public int Value;
}

/// <summary>How the skin is won.</summary>
public sealed class SkinUnlockTypeComponent : IComponent
{
    public SkinUnlockType Value;
}

/// <summary>Lower ones are won first.</summary>
public sealed class SkinUnlockOrderComponent : IComponent
{
    public int Value;
}

/// <summary>The player could have it now.</summary>
[Event(Self), Event(Self, Removed)]
public sealed class SkinUnlockableComponent : IComponent;

[Event(Self), Event(Self, Removed)]
public sealed class SkinUnlockedComponent : IComponent;

public sealed class SkinUnlockTimeComponent : IComponent
{
    public DateTime Value;
}

public sealed class SkinUnlockLocationComponent : IComponent
{
    public string UnlockType;
    public string Details;
}

[Event(Self), Event(Self, Removed)]
public sealed class SkinSeenComponent : IComponent;

/// <summary>Skins are being loaded; nothing counts as new.</summary>
[Cleanup(RemoveComponent, Order = 18)]
public sealed class SkinInitializingComponent : IComponent;

/// <summary>Seconds before a new skin is put on.</summary>
public sealed class SkinAutoSelectDelayComponent : IComponent
{
    public float Value;
}

/// <summary>The skin in use, one entity a type.</summary>
[Event(Any)]
public sealed class SkinSelectedComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Type;
    public string Id;
    public string Method;
}

[Unique, Event(Any)]
public sealed class SkinSelectorOpenComponent : IComponent;

public sealed class SkinChangedTrackRequestComponent : IComponent;

public sealed class SkinPreviousSelectedComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Type;
    public string Id;
}
