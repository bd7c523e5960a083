namespace Tormel.Game.SpecialBlocks.RotatingBlocks;

/// <summary>Blocks that turn at each tap beside them.</summary>
sealed class RotateBlocksFeature : Feature
{
    public RotateBlocksFeature(Contexts contexts) { }
}
