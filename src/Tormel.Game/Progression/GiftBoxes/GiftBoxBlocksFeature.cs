namespace Tormel.Game.Progression.GiftBoxes;

/// <summary>Gift boxes that hide among the blocks of a level.</summary>
sealed class GiftBoxBlocksFeature : Feature
{
    public GiftBoxBlocksFeature(Contexts contexts) { }
}
