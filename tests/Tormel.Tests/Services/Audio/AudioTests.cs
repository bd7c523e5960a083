/*
 * Checks the audio systems by running them on a host whose sound card only records. Tests create
 * audio entities in the shared context, step the host so that the feature executes, and then read
 * the recorded voices or the pool. Voices are numbered from 1 in the order they were played.
 * Nothing is heard before a step.
 */
using Tormel.Engine;
using Tormel.Engine.Sound;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Audio;
using Xunit;

namespace Tormel.Tests.Services.Audio;

public sealed class AudioTests : IDisposable
{
    readonly RecordedSound sound = new();
    readonly MemoryStore store = new();
    /// <summary>
    /// One second of silence, which is what the timings below count on.
    /// </summary>
    readonly AudioClip tap = new("tap", new float[AudioClip.SampleRate]);
    readonly AudioClip coin = new("coin", new float[AudioClip.SampleRate]);
    Host host = null!;
    AudioContext audio = null!;

    public AudioTests() => Start();

    public void Dispose() => host.Dispose();

    void Start()
    {
        host = new Host(
            new()
            {
                Store = store,
                ContentFolder = GameHost.Content,
                Sound = sound,
            }
        );
        audio = Contexts.sharedInstance.audio;
        audio.SetAppAudioSource(new AudioSource());
        audio.SetGameAudioSource(new AudioSource());
        var feature = new AudioEcsFeature(Contexts.sharedInstance);
        feature.Initialize();
        host.Updated += feature.Execute;
    }

    [Fact]
    public void A_clip_asked_for_twice_in_a_frame_is_heard_once()
    {
        var first = audio.CreateGameAudio(tap);
        first.AddVolume(0.5f);
        first.AddPitch(1.2f);
        audio.CreatePooledAudio(tap);
        Assert.Equal(0, audio.audioSourcePool.Value.Count);

        host.Step();

        Assert.Equal(["tap"], sound.Played);
        Assert.Equal((0.5f, 1.2f), sound[1]);
        Assert.Equal(1, audio.audioSourcePool.Value.Count);

        audio.CreateGameAudio(coin);
        host.Step();
        // The coin is voice 2, yet voice 1 is read. Having no pitch of its own, the coin takes the
        // shared source back to pitch 1, and the tap still sounding there follows while keeping
        // its volume of 0.5.
        Assert.Equal((0.5f, 1f), sound[1]);
    }

    [Fact]
    public void Muting_silences_the_shared_sources_and_loses_what_is_asked_for()
    {
        audio.CreateAppAudio(tap);
        audio.CreatePooledAudio(coin);
        host.Step();

        audio.isMuted = true;
        audio.CreateGameAudio(coin);
        host.Step();
        // Voice 1 comes from the shared app source and falls silent. Voice 2 has a pooled source
        // and plays on.
        Assert.Equal(0, sound[1].Volume);
        Assert.Equal(1, sound[2].Volume);

        audio.isMuted = false;
        host.Step();
        Assert.Equal(1, sound[1].Volume);
        // The coin requested while muted is lost, not postponed, so only the first two clips were
        // ever played.
        Assert.Equal(2, sound.Played.Count);
    }

    [Fact]
    public void The_sound_stays_off_after_a_game_and_after_a_restart()
    {
        audio.isMuted = true;
        audio.mutedEntity!.AddGameTag("Tormel");
        host.Step();
        // The game tag must come off the muted entity, so that clearing away a game's entities
        // cannot take the setting along.
        Assert.False(audio.mutedEntity.hasGameTag);
        Assert.Equal(1, store.GetInt("Corvane.Audio.Muted"));

        Start();
        host.Step();
        Assert.True(audio.isMuted);
        Assert.True(audio.gameAudioSource.Value.IsMuted);
    }

    [Fact]
    public void A_source_goes_back_to_the_pool_when_its_clip_has_ended()
    {
        audio.CreatePooledAudio(tap).AddPitch(2);
        // At pitch 2 the one-second clip lasts 0.5 seconds: still out at 0.4, back in the pool by
        // 0.6. The recording card never ends a voice by itself, so the end has to come from the
        // game's side.
        host.Run(0.4);
        Assert.Equal(0, audio.audioSourcePool.Value.Count);
        host.Run(0.2);
        Assert.Equal(1, audio.audioSourcePool.Value.Count);
        Assert.Equal(0, audio.GetGroup(AudioMatcher.PooledAudioSource).Count);
    }

    [Fact]
    public void Music_plays_until_it_is_taken_away()
    {
        var source = new AudioSource();
        audio.ReplaceMusic(tap, source);
        // Five seconds is well past the length of the clip, so the music must be looping.
        host.Run(5);
        Assert.True(source.IsPlaying);
        // A null clip is how music is taken away; the source stops at the next step.
        audio.ReplaceMusic(null!, source);
        host.Step();
        Assert.False(source.IsPlaying);
    }
}
