using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Audio;

public static class GameAudioContextExtenstion
{
    /// <summary>Plays a sound of the game once. Volume and pitch can be added to the request in the same frame.</summary>
    public static AudioEntity CreateGameAudio(this AudioContext audio, AudioClip clip)
    {
        var request = audio.CreateEntity();
        request.AddAudio(clip, audio.gameAudioSource.Value);
        return request;
    }
}
