/// <summary>Moves left, in a challenge or on the main track.</summary>
[Unique, Event(Any)]
public sealed class ChallengeRemainingMovesComponent : IComponent
{
    public int Value;
}

/// <summary>Moves that the level began with.</summary>
[Unique]
public sealed class MovesOnMainTrackInitialMovesComponent : IComponent
{
    public int Value;
}
