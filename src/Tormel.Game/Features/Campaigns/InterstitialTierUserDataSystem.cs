/*
 * Keeps the interstitial tier across sessions: Initialize loads the saved number into the app
 * context, and each later change of the component is written back to the save.
 */
namespace Tormel.Game.Features.Campaigns;

sealed class InterstitialTierUserDataSystem(Contexts contexts)
    : ReactiveSystem<AppEntity>(contexts.app, AppMatcher.InterstitialTier.Added()),
        IInitializeSystem
{
    public void Initialize() =>
        contexts.app.ReplaceInterstitialTier((InterstitialTier)CampaignSaves.Tier.Value);

    protected override bool Filter(AppEntity entity) => entity.hasInterstitialTier;

    protected override void Execute(List<AppEntity> entities) =>
        CampaignSaves.Tier.Value = (int)contexts.app.interstitialTier.Value;
}
