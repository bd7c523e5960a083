namespace Tormel.Game.Blocks.Sfx;

/// <summary>What taps sound like: notes that climb from tap to tap until a block is stuck.</summary>
public sealed class BlockSfxFeature : Feature
{
    public BlockSfxFeature(Contexts contexts)
    {
        var config = Configs.TormelEffects;
        var bump = new TormelSound(config.BumpSfx);
        var moved = new TormelSound(config.MovedSfx) { AutoResetOffset = config.MovedSfxPause };
        Add(new PlayBumpSfxSystem(contexts, bump));
        Add(new PlayMovedSfx(contexts, moved));
        Add(new ResetSfxSystem(contexts, bump, moved));
    }
}
