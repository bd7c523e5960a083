/// <summary>Moves allowed.</summary>
public sealed class ChallengeMovesComponent : IComponent
{
    public int Value;
}

/// <summary>Seconds allowed.</summary>
public sealed class ChallengeTimeComponent : IComponent
{
    public float Value;
}

/// <summary>Moves and seconds allowed.</summary>
public sealed class ChallengeMovesAndTimeComponent : IComponent
{
    public int Moves;
    public float Time;
}

/// <summary>Seconds left.</summary>
[Unique, Event(Any)]
public sealed class ChallengeRemainingTimeComponent : IComponent
{
    public float Value;
}

/// <summary>Moves and seconds left.</summary>
[Unique, Event(Any)]
public sealed class ChallengeRemainingMovesAndTimeComponent : IComponent
{
    public int Moves;
    public float Time;
}

[Unique]
public sealed class ChallengeFirstMoveComponent : IComponent;

[Unique]
public sealed class ChallengeMoveInProgressComponent : IComponent;

/// <summary>The clock runs from the first move on.</summary>
[Unique]
public sealed class ChallengeTimerStartedComponent : IComponent;

[Unique]
public sealed class ChallengeMovesViewComponent : IComponent;

[Unique]
public sealed class ChallengeTimerViewComponent : IComponent;

[Unique]
public sealed class ChallengeMovesAndTimeViewComponent : IComponent;

[Unique]
public sealed class CanShowDailyChallengesMovesAndTimeComponent : IComponent;

/// <summary>How often the player went on after running out.</summary>
[Unique]
public sealed class BonusUsedCount : IComponent
{
    public int Value;
}
