namespace Tormel.Game.Features.Campaigns;

static class CampaignSaves
{
    public static readonly Saved<int> Tier = new(
        "Corvane.Ads.InterstitialTier",
        (int)InterstitialTier.Affected
    );

    /// <summary>1 = it is decided whether the player began before tiers were counted.</summary>
    public static readonly Saved<int> TierMigrated = new(
        "Corvane.Ads.InterstitialTier.MigrationCompleted",
        0
    );
}
