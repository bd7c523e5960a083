namespace Tormel.Game.Builder.Store;

/// <summary>Offers that come by themselves.</summary>
sealed class OffersFeature : Feature
{
    public OffersFeature(Contexts contexts) { }
}
