namespace Tormel.Game.Progression.GiftBoxes;

/// <summary>What a gift box holds, and how it is handed over.</summary>
sealed class GiftBoxFeature : Feature
{
    public GiftBoxFeature(Contexts contexts) { }
}
