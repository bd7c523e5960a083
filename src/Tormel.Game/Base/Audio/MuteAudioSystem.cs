namespace Tormel.Game.Base.Audio;

/// <summary>Silences the shared sources and the music at once; what plays on sources of the pool plays to its end.</summary>
public sealed class MuteAudioSystem(AudioContext audio)
    : ReactiveSystem<AudioEntity>(audio, AudioMatcher.Muted.AddedOrRemoved())
{
    protected override bool Filter(AudioEntity entity) => true;

    protected override void Execute(List<AudioEntity> entities) => Mute(audio, audio.isMuted);

    public static void Mute(AudioContext audio, bool isMuted)
    {
        if (!audio.hasAppAudioSource)
            return;
        audio.appAudioSource.Value.IsMuted = isMuted;
        audio.gameAudioSource.Value.IsMuted = isMuted;
        if (audio.hasMusic)
            audio.music.AudioSource.IsMuted = isMuted;
    }
}
