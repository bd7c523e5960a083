namespace Tormel.Engine.Sound;

/// <summary>Plays sounds one after the other, all as loud as it is set to.</summary>
public sealed class AudioSource(ISoundOutput output)
{
    int voice;
    float clipVolume = 1;
    float pitch = 1;

    public float Volume
    {
        get;
        set
        {
            field = value;
            Change();
        }
    } = 1;

    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    public bool IsPlaying => voice != 0 && output.IsPlaying(voice);

    public void Play(AudioClip clip, float volume = 1, float pitch = 1, bool loop = false)
    {
        clipVolume = volume;
        this.pitch = pitch;
        voice = output.Play(clip, Loudness, pitch, loop);
    }

    public void Stop()
    {
        if (voice != 0)
            output.Stop(voice);
        voice = 0;
    }

    float Loudness => IsMuted ? 0 : Volume * clipVolume;

    void Change()
    {
        if (voice != 0)
            output.Change(voice, Loudness, pitch);
    }
}
