namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>The lists of challenges. Their numbers are saved.</summary>
public static class ChallengeCategory
{
    public const int Normal = 0;
    public const int Hard = 1;
    public const int Timed = 101;
    public const int Memory = 102;
    public const int DailyChallenges = 103;
    public const int Event = 150;
}
