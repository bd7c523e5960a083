/// <summary>The overlay covers the screen while something is fetched.</summary>
[App, Unique, Event(Any), Event(Any, Removed)]
public sealed class AsyncLoadingComponent : IComponent;

[App]
public sealed class AsyncLoadingFadeInComponent : IComponent;

/// <summary>The player may close the overlay.</summary>
[App]
public sealed class CancelableComponent : IComponent;

[App, Unique]
public sealed class CanSkipUpdateComponent : IComponent;
