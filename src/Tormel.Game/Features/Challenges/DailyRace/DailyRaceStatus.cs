namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>Saved by number.</summary>
public enum DailyRaceStatus
{
    None = 0,
    Activated = 1,

    /// <summary>Everybody is in, but the player hasn't seen how it ended.</summary>
    RewardReady = 2,

    /// <summary>The next race waits for another day.</summary>
    RewardCollected = 3,
}
