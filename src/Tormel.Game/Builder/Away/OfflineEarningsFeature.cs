namespace Tormel.Game.Builder.Away;

/// <summary>What houses earn while the player is away.</summary>
sealed class OfflineEarningsFeature : Feature
{
    public OfflineEarningsFeature(Contexts contexts) =>
        Add(new OfflineEarningsCheckSystem(contexts));
}
