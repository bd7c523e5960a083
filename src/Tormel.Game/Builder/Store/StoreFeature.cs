namespace Tormel.Game.Builder.Store;

/// <summary>The builder's store.</summary>
sealed class StoreFeature : Feature
{
    public StoreFeature(Contexts contexts) { }
}
