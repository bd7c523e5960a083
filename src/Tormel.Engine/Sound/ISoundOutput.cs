namespace Tormel.Engine.Sound;

/// <summary>Plays what the game asks for. Without a sound card, and in tests, a silent one takes its place.</summary>
public interface ISoundOutput
{
    /// <summary>Starts a clip and answers with the number of its voice, 0 when nothing plays.</summary>
    int Play(AudioClip clip, float volume, float pitch, bool loop);

    void Change(int voice, float volume, float pitch);
    void Stop(int voice);
    bool IsPlaying(int voice);
}

public sealed class SilentSoundOutput : ISoundOutput
{
    public int Play(AudioClip clip, float volume, float pitch, bool loop) => 0;

    public void Change(int voice, float volume, float pitch) { }

    public void Stop(int voice) { }

    public bool IsPlaying(int voice) => false;
}
