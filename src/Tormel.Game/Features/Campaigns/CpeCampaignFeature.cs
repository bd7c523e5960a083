namespace Tormel.Game.Features.Campaigns;

/// <summary>Notes down once each when a player has seen many adverts.</summary>
sealed class CpeCampaignFeature : Feature
{
    public CpeCampaignFeature(Contexts contexts)
    {
        Add(new InterstitialTierUserDataSystem(contexts));
        Add(new InterstitialTierMigrationSystem(contexts));
        Add(new InterstitialTierEventSystem(contexts));
    }
}

/// <summary>Notes down once when adverts have brought much in a player's first days.</summary>
sealed class CpeCampaignV2Feature : Feature
{
    public CpeCampaignV2Feature(Contexts contexts)
    {
        Add(new TopUserLtvEventSystem(contexts));
    }
}
