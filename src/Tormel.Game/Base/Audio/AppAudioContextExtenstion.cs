using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Audio;

public static class AppAudioContextExtenstion
{
    /// <summary>Plays a sound of the interface once. Volume and pitch can be added to the request in the same frame.</summary>
    public static AudioEntity CreateAppAudio(this AudioContext audio, AudioClip clip)
    {
        var request = audio.CreateEntity();
        request.AddAudio(clip, audio.appAudioSource.Value);
        return request;
    }
}
