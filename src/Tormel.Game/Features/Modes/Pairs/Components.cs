using Tormel.Game.Features.Modes.Pairs;

public sealed class PairBlockComponent : IComponent;

/// <summary>The picture that two blocks share.</summary>
[Event(Self)]
public sealed class PairImageMaterialComponent : IComponent
{
    public Material Value;
}

[Event(Self), Event(Self, Removed)]
public sealed class PairModeSelectedBlockComponent : IComponent;

[Event(Self), Cleanup(RemoveComponent, Order = 24)]
public sealed class PairModeInvalidMoveComponent : IComponent;

[Event(Self)]
public sealed class PairModeBlockDestroyedComponent : IComponent;

public sealed class PairModeTutorialBlockComponent : IComponent;

[Event(Self)]
public sealed class PairModeBombBlockComponent : IComponent;

/// <summary>Seconds until the bomb goes off.</summary>
[Unique, Event(Any)]
public sealed class PairModeBombLeftTimeComponent : IComponent
{
    public float Value;
}

[Unique]
public sealed class PairModeBombTimerActiveComponent : IComponent;

[GameMode, Cleanup(DestroyEntity, Order = 1)]
public sealed class PairedBlocksDestroyedComponent : IComponent;

[GameMode, Unique]
public sealed class PairModeAllBlocksFadedInComponent : IComponent;

/// <summary>The colour over the pictures.</summary>
[GameMode, Unique, Event(Any)]
public sealed class PairModeBlockMaterialComponent : IComponent
{
    public Material Value;
}

[GameMode, Unique]
public sealed class PairModeBombDebugDisabledComponent : IComponent;

[GameMode, Unique, Event(Any)]
public sealed class PairModeBombExplodedComponent : IComponent;

[GameMode, Unique]
public sealed class PairModeBombSpawnBlockedComponent : IComponent;

[GameMode, Unique]
public sealed class PairModeClearedBlocksCountComponent : IComponent
{
    public int Value;
}

[GameMode, Unique]
public sealed class PairModeLoadedLevelDataComponent : IComponent
{
    public PairModeLevelData Value;
}

[GameMode, Unique]
public sealed class PairModeSpawnedBombBlockCountComponent : IComponent
{
    public int Value;
}

[GameMode, Unique]
public sealed class PairModeTotalBlocksCountComponent : IComponent
{
    public int Value;
}
