/// <summary>When the block is to be tapped, counted from 0.</summary>
[Event(Self), Event(Self, Removed)]
[BlockRole]
public sealed class MemoryStepComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class ClearedMemoryStepsComponent : IComponent
{
    public int Value;
}

/// <summary>The order has been shown; the player repeats it.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class MemoryOrderHiddenComponent : IComponent;

[Unique, Event(Any)]
public sealed class CorrectMemoryGuessComponent : IComponent;

[Unique, Event(Any)]
public sealed class WrongMemoryGuessComponent : IComponent;

[Unique]
public sealed class ChallengeMemoryViewComponent : IComponent;
