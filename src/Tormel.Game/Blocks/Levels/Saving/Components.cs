using Tormel.Game.Blocks.Levels.Saving;

/// <summary>What is left of a level in progress.</summary>
[Unique]
public sealed class LevelStateSaveComponent : IComponent
{
    public LevelStateSave Value;
}

/// <summary>Moves left, in a challenge or on the main track.</summary>
[Unique, Event(Any)]
public sealed class ChallengeRemainingMovesComponent : IComponent
{
    public int Value;
}
