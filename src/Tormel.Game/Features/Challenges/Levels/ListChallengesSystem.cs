/*
 * Creates the challenge entities once at the start, from three number series of equal length for
 * unlock levels, costs and rewards. The level provider and the challenge count must be set before,
 * and the provider has to be an IChallengeLevelProvider or the cast fails.
 */
namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>Makes the challenges, with what it takes to open them and what they pay.</summary>
sealed class ListChallengesSystem(Contexts contexts) : IInitializeSystem
{
    static IChallengeConfig Config => Configs.Challenge;

    public void Initialize()
    {
        var game = contexts.game;
        var provider = (IChallengeLevelProvider)game.levelProvider.Value;
        var count = game.challengeCount.Value;
        var levels = new ChallengeSeries(
            Config.RemoteUnlockLevels,
            Config.LevelIncrement,
            Config.EndLevelIncrement,
            count
        );
        var costs = new ChallengeSeries(
            Config.RemoteCosts,
            Config.CostIncrement,
            Config.EndCostIncrement,
            count
        );
        var rewards = new ChallengeSeries(
            Config.RemoteRewards,
            Config.RewardIncrement,
            Config.EndRewardIncrement,
            count
        );
        game.ReplaceCurrentChallengeCategory(ChallengeCategory.Normal);
        var index = 0;
        // The series are joined place by place, so the third challenge takes the third number of
        // each.
        foreach (var ((level, cost), reward) in levels.Values.Zip(costs.Values).Zip(rewards.Values))
        {
            Add(ChallengeCategory.Normal, reward);
            // The hard twin shares number, unlock level and cost. Its reward is a quarter higher,
            // with the fraction dropped: 50 becomes 62.
            if (Config.HardChallengesEnabled)
                Add(ChallengeCategory.Hard, (int)(reward * 1.25f));
            // Add reads this variable when it runs, so it may only move on after both calls.
            index++;

            void Add(int category, int pay)
            {
                var challenge = game.CreateEntity();
                challenge.AddChallengeLevel(index, category);
                challenge.AddChallengeUnlockLevel(level);
                challenge.AddChallengeCosts(cost);
                challenge.AddChallengeReward(pay);
                // Called last, when number, category, cost and reward are already on the entity.
                provider.InitializeChallenge(challenge, index);
            }
        }
    }
}
