using Tormel.Engine.Time;

namespace Tormel.Engine.Sound;

/// <summary>
/// Plays sounds, several at once if asked to. Volume, pitch and mute act on what already sounds. How long something
/// plays is told by the game's clock, so that nothing depends on a sound card.
/// </summary>
public sealed class AudioSource(ISoundOutput output, Clock clock)
{
    readonly List<Voice> voices = [];

    public AudioSource()
        : this(Host.Current.Settings.Sound, Host.Current.Clock) { }

    public float Volume
    {
        get;
        set
        {
            field = value;
            ChangeVoices();
        }
    } = 1;

    public float Pitch
    {
        get;
        set
        {
            if (field == value)
                return;
            var stretch = field / value;
            field = value;
            foreach (var voice in voices)
                voice.End = clock.UnscaledTime + (voice.End - clock.UnscaledTime) * stretch;
            ChangeVoices();
        }
    } = 1;

    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            ChangeVoices();
        }
    }

    public bool IsPlaying
    {
        get
        {
            voices.RemoveAll(voice => voice.End <= clock.UnscaledTime);
            return voices.Count > 0;
        }
    }

    /// <summary>Plays a clip once, over whatever sounds already.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1) =>
        Start(clip, volume, loop: false, clock.UnscaledTime + clip.Length / Pitch);

    /// <summary>Plays a clip over and over in place of everything else, as music does.</summary>
    public void PlayLoop(AudioClip clip)
    {
        Stop();
        Start(clip, 1, loop: true, double.PositiveInfinity);
    }

    public void Stop()
    {
        foreach (var voice in voices)
            output.Stop(voice.Number);
        voices.Clear();
    }

    void Start(AudioClip clip, float volume, bool loop, double end)
    {
        voices.RemoveAll(voice => voice.End <= clock.UnscaledTime);
        var number = output.Play(clip, LoudnessOf(volume), Pitch, loop);
        voices.Add(new Voice(number, volume) { End = end });
    }

    float LoudnessOf(float volume) => IsMuted ? 0 : Volume * volume;

    void ChangeVoices()
    {
        foreach (var voice in voices)
            output.Change(voice.Number, LoudnessOf(voice.Volume), Pitch);
    }

    sealed class Voice(int number, float volume)
    {
        public int Number { get; } = number;
        public float Volume { get; } = volume;
        public double End { get; set; }
    }
}
