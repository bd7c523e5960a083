/// <summary>Builds the levels of the active game.</summary>
[Unique]
public sealed class LevelProviderComponent : IComponent
{
    public ILevelProvider Value;
}

[Input, Cleanup(DestroyEntity, Order = 4)]
public sealed class InitializeLevelProviderComponent : IComponent;

/// <summary>The level being played, counted from 0.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class CurrentLevelComponent : IComponent
{
    public int Value;
}

/// <summary>Start this level, counted from 0.</summary>
[Unique, Event(Any)]
public sealed class StartLevelComponent : IComponent
{
    public int Value;
}

/// <summary>Main track, challenge, daily challenge or the name of a mode.</summary>
[Unique, Event(Any)]
public sealed class LevelTypeComponent : IComponent
{
    public string Value;
}

/// <summary>Number of levels before they repeat.</summary>
[Unique]
public sealed class LevelCountComponent : IComponent
{
    public int Value;
}

/// <summary>The level is a repetition of an earlier one.</summary>
[Unique]
public sealed class LevelReusedComponent : IComponent;

/// <summary>The last block is out; what still runs may hold the end back.</summary>
[Unique, Event(Any)]
public sealed class LevelCompleteRequestedComponent : IComponent;

/// <summary>The level does not end while an entity carries this.</summary>
public sealed class LevelCompleteBlockerComponent : IComponent;

/// <summary>The one blocker that the player is waiting for.</summary>
[Unique, Event(Self)]
public sealed class BlockingLevelCompleteComponent : IComponent;

[Unique, Event(Any), Event(Any, Removed)]
public sealed class LevelCompleteComponent : IComponent;

[Unique, Event(Any), Event(Any, Removed)]
public sealed class LevelFailedComponent : IComponent;

/// <summary>The entity lives for one level.</summary>
public sealed class CleanUpWithLevelComponent : IComponent;

/// <summary>Number of blocks that the level began with.</summary>
[Unique]
public sealed class CurrentLevelMaximumNumberOfBlocksComponent : IComponent
{
    public int Value;
}

/// <summary>Number of blocks in the level's layout.</summary>
[Unique]
public sealed class LevelTotalBlockCountComponent : IComponent
{
    public int Value;
}

/// <summary>The corner cells of the level.</summary>
[Unique]
public sealed class LevelDimensionsComponent : IComponent
{
    public Vector3Int Min;
    public Vector3Int Max;
}

/// <summary>Popups that take the place of the usual one at the level's end.</summary>
[Unique]
public sealed class LevelEndOverridePopupComponent : IComponent
{
    public string SkinPopUpAsset;
    public string NoSkinPopUpAsset;
}
