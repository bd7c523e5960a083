using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Audio;

public static class PooledAudioContextExtenstion
{
    /// <summary>Plays a sound once on a source of its own, so that its pitch bends nothing else.</summary>
    public static AudioEntity CreatePooledAudio(this AudioContext audio, AudioClip clip) =>
        audio.CreatePooledAudio(clip, out _);

    public static AudioEntity CreatePooledAudio(
        this AudioContext audio,
        AudioClip clip,
        out AudioSource source
    )
    {
        source = audio.audioSourcePool.Value.Get();
        audio.CreateEntity().AddPooledAudioSource(source);
        var request = audio.CreateEntity();
        request.AddAudio(clip, source);
        return request;
    }
}
