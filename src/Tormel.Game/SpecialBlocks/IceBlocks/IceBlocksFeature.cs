namespace Tormel.Game.SpecialBlocks.IceBlocks;

/// <summary>Blocks in ice thaw while others leave.</summary>
sealed class IceBlocksFeature : Feature
{
    public IceBlocksFeature(Contexts contexts) { }
}
