namespace Tormel.Game.Features.Progression.Goals;

/// <summary>What a goal asks for. Saved by number.</summary>
public enum GoalType
{
    RemoveBlocks = 0,
    UnlockSkins = 1,
    LevelCompletes = 2,
    LevelProgress = 3,
    ChallengeCompletes = 4,
    SessionsInDay = 5,

    /// <summary>Clear blocks one after the other without a bump.</summary>
    ChainTap = 6,

    /// <summary>Let blocks slide into others.</summary>
    ClashBlocks = 7,
    EndlessProgress = 8,
    EndlessBlocks = 9,
    EndlessLayerClears = 10,
}
