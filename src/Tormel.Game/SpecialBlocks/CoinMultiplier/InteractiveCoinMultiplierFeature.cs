namespace Tormel.Game.SpecialBlocks.CoinMultiplier;

/// <summary>The bar with a needle that multiplies coins.</summary>
sealed class InteractiveCoinMultiplierFeature : Feature
{
    public InteractiveCoinMultiplierFeature(Contexts contexts) { }
}
