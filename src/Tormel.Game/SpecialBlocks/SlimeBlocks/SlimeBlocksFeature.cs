namespace Tormel.Game.SpecialBlocks.SlimeBlocks;

/// <summary>Slime holds blocks back until it is tapped away.</summary>
sealed class SlimeBlocksFeature : Feature
{
    public SlimeBlocksFeature(Contexts contexts) { }
}
