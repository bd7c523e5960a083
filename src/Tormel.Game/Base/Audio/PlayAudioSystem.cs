using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Audio;

/// <summary>Plays what was asked for since the last frame, each clip once. While the sound is off, requests are lost.</summary>
public sealed class PlayAudioSystem(AudioContext audio)
    : ReactiveSystem<AudioEntity>(audio, AudioMatcher.Audio.Added()),
        IInitializeSystem
{
    readonly HashSet<AudioClip> played = [];

    public void Initialize() =>
        audio.ReplaceAudioSourcePool(
            new ObjectPool<AudioSource>(static () =>
                new AudioSource { Volume = Configs.Game.PooledAudioSource.Volume }
            )
        );

    protected override bool Filter(AudioEntity entity) => entity.hasAudio;

    protected override void Execute(List<AudioEntity> entities)
    {
        foreach (var request in entities)
        {
            if (!audio.isMuted && played.Add(request.audio.AudioClip))
                Play(request);
            request.Destroy();
        }
        played.Clear();
    }

    /// <summary>The pitch belongs to the source: it also bends what still sounds there.</summary>
    static void Play(AudioEntity request)
    {
        var source = request.audio.AudioSource;
        source.Pitch = request.hasPitch ? request.pitch.Value : 1;
        source.PlayOnce(request.audio.AudioClip, request.hasVolume ? request.volume.Value : 1);
    }
}
