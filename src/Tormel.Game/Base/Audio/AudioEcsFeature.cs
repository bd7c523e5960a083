namespace Tormel.Game.Base.Audio;

/// <summary>Plays what was asked for during the frame.</summary>
public sealed class AudioEcsFeature : Feature
{
    public AudioEcsFeature(Contexts contexts)
    {
        Add(new MutedUserDataSystem(contexts.audio));
        Add(new MuteAudioSystem(contexts.audio));
        Add(new MusicSystem(contexts.audio));
        Add(new PlayAudioSystem(contexts.audio));
        Add(new PushPooledAudioSourceToPoolSystem(contexts.audio));
    }
}
