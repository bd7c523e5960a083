namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>What a challenge can be lost by.</summary>
public static class ChallengeType
{
    public const string MovesAndTime = "MovesAndTime";
    public const string Moves = "Moves";
    public const string Time = "Time";
    public const string Event = "Event";
    public const string Memory = "Memory";
}
