/// <summary>What keeps the game's interface hidden; it shows while the set is empty.</summary>
[Unique, Event(Any)]
public sealed class GameUiBlockersComponent : IComponent
{
    public HashSet<object> Value;
}

/// <summary>What keeps the main track's interface hidden; it shows while the set is empty.</summary>
[Unique, Event(Any)]
public sealed class DefaultGameUiBlockersComponent : IComponent
{
    public HashSet<object> Value;
}

/// <summary>The game's interface stays visible behind this popup.</summary>
public sealed class GameUiIgnoreModalComponent : IComponent;

/// <summary>Nothing is dimmed behind this popup.</summary>
public sealed class GameUiIgnorePopupBackgroundComponent : IComponent;

/// <summary>The popup brings its own background.</summary>
public sealed class HidePopupBackgroundComponent : IComponent;

/// <summary>A tap beside all blocks.</summary>
[Cleanup(DestroyEntity, Order = 34)]
public sealed class RequestHideGameUiComponent : IComponent;

/// <summary>The player has tapped the interface away.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class HideGameUiComponent : IComponent;
