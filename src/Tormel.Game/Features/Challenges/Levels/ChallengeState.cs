namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>Saved by number.</summary>
public enum ChallengeState
{
    Unavailable = 0,

    /// <summary>Can be unlocked for coins.</summary>
    Available = 1,
    Unlocked = 2,

    /// <summary>Lost at least once and never won.</summary>
    Failed = 3,
    Completed = 4,
}
