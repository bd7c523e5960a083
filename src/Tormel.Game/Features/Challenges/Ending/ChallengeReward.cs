using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Ending;

/// <summary>The coins of a won challenge: all at the first win, later half. They are owed until its popup pays them.</summary>
static class ChallengeReward
{
    public static int AmountOf(GameEntity challenge) =>
        challenge.isChallengeRewardClaimed
            ? challenge.challengeReward.Value / 2
            : challenge.challengeReward.Value;

    public static int Owed => Grants.Owed(ChallengeTrackingExtension.Complete);

    /// <summary>What is owed is that of a first win. A won challenge brings half of it.</summary>
    public static bool IsFull =>
        ChallengesService.Current is not { hasChallengeReward: true } challenge
        || Owed >= challenge.challengeReward.Value;

    public static void Owe(GameEntity challenge)
    {
        Grants.Owe(
            new(ChallengeTrackingExtension.Complete, LevelUpRewardType.Coin, AmountOf(challenge))
        );
        challenge.isChallengeRewardClaimed = true;
    }

    /// <param name="times">More than 1 after a break.</param>
    public static void Pay(Vector2 from, int times) =>
        Grants.Pay(
            ChallengeTrackingExtension.Complete,
            from,
            $"challenge_{LevelService.CurrentLevel}",
            times: times
        );
}
