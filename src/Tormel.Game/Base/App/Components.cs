/// <summary>Taps, timers and the camera wait while it is set.</summary>
[GameState, Unique, Event(Any), Event(Any, Removed)]
public sealed class PauseComponent : IComponent;

/// <summary>The pause button shows a mark.</summary>
[Unique, FlagPrefix("has"), Event(Any), Event(Any, Removed)]
public sealed class PauseNotificationComponent : IComponent;
