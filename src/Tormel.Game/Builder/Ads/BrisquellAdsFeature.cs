namespace Tormel.Game.Builder.Ads;

/// <summary>Pauses in which a phone would show an advert.</summary>
sealed class BrisquellAdsFeature : Feature
{
    public BrisquellAdsFeature(Contexts contexts) { }
}
