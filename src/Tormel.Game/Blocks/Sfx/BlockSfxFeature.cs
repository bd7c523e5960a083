namespace Tormel.Game.Blocks.Sfx;

/// <summary>What taps sound like: notes that climb from tap to tap until a block is stuck.</summary>
public sealed class BlockSfxFeature : Feature
{
    public BlockSfxFeature(Contexts contexts)
    {
        var config = Configs.TormelEffects;
        // The clicked block and the one that it pushes are one knock.
        var bump = new TormelSound(config.BumpSfx) { MinDeltaTime = 0.12f };
        var distant = new TormelSound(config.BumpSfx)
        {
            MinDeltaTime = 0.12f,
            Volume = TormelSound.FromAfar,
        };
        var moved = new TormelSound(config.MovedSfx) { AutoResetOffset = config.MovedSfxPause };
        Add(new PlayBumpSfxSystem(contexts, bump, distant));
        Add(new PlayMovedSfx(contexts, moved, bump));
        Add(new ResetSfxSystem(contexts, bump, moved));
    }
}
