using Tormel.Game.Builder.Tutorial;

[BrisquellTutorial, Unique]
public sealed class CurrentStateComponent : IComponent
{
    public TutorialState Value;
}

[BrisquellTutorial, Cleanup(DestroyEntity, Order = 2)]
public sealed class RequestStateChangeComponent : IComponent;

/// <summary>Where the dimmed part of the screen begins.</summary>
[BrisquellTutorial, Unique, Event(Any), Event(Any, Removed)]
public sealed class BackgroundComponent : IComponent
{
    public float Offset;
    public bool IsUsed;
}
