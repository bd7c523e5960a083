namespace Tormel.Game.SpecialBlocks.KeyBlocks;

/// <summary>A block that is locked until its key has left the pile.</summary>
sealed class KeyLockFeature : Feature
{
    public KeyLockFeature(Contexts contexts) { }
}
