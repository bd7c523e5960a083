namespace Tormel.Game.Challenges.Levels;

public static class ChallengesService
{
    /// <summary>The first challenges are shorter than their levels, each a little less than the one before.</summary>
    /// <param name="shortenFactor">The share of the blocks that is left.</param>
    public static bool IsShortenedChallenge(int challengeIndex, out float shortenFactor)
    {
        var config = Configs.Tormel;
        shortenFactor = 1;
        if (challengeIndex >= config.ShortChallengesCount)
            return false;
        var removed =
            config.ShortChallengeRemovedBlocksPercentage
            * (1 - challengeIndex / (float)config.ShortChallengesCount);
        if (removed is < 1 or > 99)
            return false;
        shortenFactor = 1 - removed / 100;
        return true;
    }
}
