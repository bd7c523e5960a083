namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>Rewards for coming back on another day.</summary>
sealed class DailyRewardsFeature : Feature
{
    public DailyRewardsFeature(Contexts contexts)
    {
        Add(new CreateDailyRewardsSystem(contexts));
        Add(new OfferDailyRewardSystem(contexts));
        Add(new AnnounceDailyRewardSystem(contexts));
    }

    sealed class CreateDailyRewardsSystem(Contexts contexts) : IInitializeSystem
    {
        public void Initialize()
        {
            for (var day = 0; day < DailyRewardsService.Rewards.Length; day++)
            {
                var reward = contexts.game.CreateEntity();
                reward.AddDailyRewardId(day);
                reward.isDailyRewardAwarded = DailyRewardsSaves.Claimed[day] == 1;
            }
        }
    }
}
