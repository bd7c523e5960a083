using Tormel.Game.Features.Modes.Tutorials;

[GameMode, Unique]
public sealed class GameModeTutorialConfigComponent : IComponent
{
    public GameModeTutorialConfig Value;
}

[GameMode, Unique]
public sealed class ActiveGameModeTutorialComponent : IComponent
{
    public GameModeTutorialData Value;
}

[GameMode, Cleanup(DestroyEntity, Order = 2)]
public sealed class GameModeCompletedTutorialStepComponent : IComponent
{
    public int Index;
    public Vector3Int WorldReferencePosition;
}

[GameMode, Cleanup(DestroyEntity, Order = 3)]
public sealed class GameModeCompletedTutorialSubStepComponent : IComponent
{
    public int Index;
    public Vector3Int WorldReferencePosition;
}

/// <summary>A thing that a tutorial's finger can point at.</summary>
public sealed class GameModeTutorialScreenPositionTargetIdComponent : IComponent
{
    [PrimaryEntityIndex]
    public int Value;
}
