namespace Tormel.Game.Features.Campaigns;

/// <summary>Who played before tiers were counted stays out of them.</summary>
sealed class InterstitialTierMigrationSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        if (CampaignSaves.TierMigrated.Exists)
            return;
        if (contexts.game.hasCompletedLevels && LevelService.CompletedLevels > 0)
            contexts.app.ReplaceInterstitialTier(InterstitialTier.NotAffected);
        CampaignSaves.TierMigrated.Value = 1;
    }
}
