[Unique, Event(Any), Event(Any, Removed)]
public sealed class LoadingScreenActiveComponent : IComponent;

/// <summary>Called once the loading screen covers everything.</summary>
[Unique]
public sealed class LoadingScreenShowingCallbackComponent : IComponent
{
    public Action Value;
}
