using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Water;

/// <summary>Open water, and the rafts and piers that make land of it.</summary>
sealed class WaterFeature : Feature
{
    public WaterFeature(Contexts contexts)
    {
        Add(new LoadWaterTilesSystem(contexts));
        Add(new BuildPlatformSystem(contexts));
        Add(new MultiPlatformBuildDetectionSystem(contexts));
        Add(new FetchCostForBuildablePlatformsSystem(contexts));
        Add(new OfferPlatformsSystem(contexts));
        Insert(new SavePlatformsSystem(contexts), folder: typeof(SavingBarrier));
    }
}
