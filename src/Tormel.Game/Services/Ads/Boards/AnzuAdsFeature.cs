namespace Tormel.Game.Services.Ads.Boards;

/// <summary>Boards beside the level.</summary>
sealed class AnzuAdsFeature : Feature
{
    public AnzuAdsFeature(Contexts contexts) => Add(new SpawnAnzuAdOnLevelStartSystem(contexts));
}
