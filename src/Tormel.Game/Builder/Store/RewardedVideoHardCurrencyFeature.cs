namespace Tormel.Game.Builder.Store;

/// <summary>Gems for a short break, a few times a day.</summary>
sealed class RewardedVideoHardCurrencyFeature : Feature
{
    public RewardedVideoHardCurrencyFeature(Contexts contexts) =>
        Add(new ResolveStoreOfferRewardedVideoSystem(contexts));
}
