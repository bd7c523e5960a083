using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Audio;

/// <summary>Plays the music that is set, and stops it when there is none.</summary>
public sealed class MusicSystem(AudioContext audio)
    : ReactiveSystem<AudioEntity>(audio, AudioMatcher.Music.Added())
{
    protected override bool Filter(AudioEntity entity) => entity.hasMusic;

    protected override void Execute(List<AudioEntity> entities)
    {
        var music = audio.music;
        music.AudioSource.Stop();
        if (music.AudioClip is { } clip)
            PlayWhenReady(clip, music.AudioSource).FireAndForget();
    }

    /// <summary>A minute of music takes a second to render: nobody waits for that.</summary>
    async Task PlayWhenReady(AudioClip clip, AudioSource source)
    {
        await Host.Current.Scope.Until(() => clip.IsReady);
        if (audio.hasMusic && audio.music.AudioClip == clip)
            source.PlayLoop(clip);
    }
}
