using Tormel.Engine;
using Tormel.Engine.Sound;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Sfx;
using Tormel.Game.Services.Audio;
using Tormel.Tests.Services.Audio;
using Xunit;

namespace Tormel.Tests.Blocks.Sfx;

public sealed class BlockSfxTests : IDisposable
{
    readonly RecordedSound sound = new();
    readonly Host host;
    readonly Contexts contexts;

    public BlockSfxTests()
    {
        host = new Host(
            new()
            {
                Store = new MemoryStore(),
                ContentFolder = GameHost.Content,
                Sound = sound,
            }
        );
        contexts = Contexts.sharedInstance;
        contexts.audio.SetAppAudioSource(new AudioSource());
        contexts.audio.SetGameAudioSource(new AudioSource());
        var blocks = new BlockSfxFeature(contexts);
        var audio = new AudioEcsFeature(contexts);
        audio.Initialize();
        host.Updated += blocks.Execute;
        host.Updated += audio.Execute;
    }

    public void Dispose() => host.Dispose();

    void Tap(double pause = 0.3)
    {
        contexts.game.CreateEntity().isClickedBlock = true;
        host.Run(pause);
    }

    [Fact]
    public void Notes_climb_from_tap_to_tap_and_begin_anew_after_a_pause_a_bump_or_a_level()
    {
        Tap();
        Tap();
        Tap(pause: 2.1);
        Tap();
        Tap(pause: 1 / 60.0);
        Tap();
        foreach (var pushed in new[] { contexts.game.CreateEntity(), contexts.game.CreateEntity() })
            pushed.AddBump(default);
        host.Step();
        Tap();
        Tap();
        contexts.game.ReplaceCurrentLevel(3);
        host.Step();
        Tap();

        Assert.Equal(
            "C5 D5 E5 C5 D5 BlockBump C5 D5 C5",
            string.Join(' ', sound.Played).Replace("BlockLeaves ", "")
        );
    }
}
