using Tormel.Engine.Sound;

namespace Tormel.Tests.Services.Audio;

/// <summary>A sound card that mixes what the game plays, and measures how loud people find it.</summary>
sealed class LoudnessMeter : ISoundOutput
{
    /// <summary>The ear takes 0.4 seconds together; here they are steps of the game.</summary>
    const int Moment = 24;

    readonly SoundMixer mixer = new();
    readonly List<(int Step, string Name)> played = [];
    readonly List<double> energy = [];
    readonly float[] samples = new float[AudioClip.SampleRate / 60];

    // Ears are keener on what lies above 1,500 Hz, and hardly hear the lowest tones. Numbers of ITU-R BS.1770.
    readonly Filter treble = new(1.5351, -2.6917, 1.1984, -1.6907, 0.7325);
    readonly Filter rumble = new(1, -2, 1, -1.99005, 0.99007);

    /// <summary>What was played in the loudest moment of all, or right before it.</summary>
    public IEnumerable<string> LoudestSounds
    {
        get
        {
            var loudest = Enumerable
                .Range(0, energy.Count - Moment)
                .MaxBy(step => energy.GetRange(step, Moment).Sum());
            return played
                .Where(one => Math.Abs(one.Step - loudest) < Moment)
                .Select(static one => one.Name);
        }
    }

    /// <summary>Call it once in each step.</summary>
    public void Hear()
    {
        mixer.Mix(samples);
        energy.Add(samples.Sum(sample => Math.Pow(rumble.Next(treble.Next(sample)), 2)));
    }

    public int Play(AudioClip clip, float volume, float pitch, bool loop)
    {
        played.Add((energy.Count, clip.Name));
        return mixer.Play(clip, volume, pitch, loop);
    }

    public void Change(int voice, float volume, float pitch) => mixer.Change(voice, volume, pitch);

    public void Stop(int voice) => mixer.Stop(voice);

    public bool IsPlaying(int voice) => mixer.IsPlaying(voice);

    /// <summary>The usual filter of second order.</summary>
    sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        double one;
        double two;

        public double Next(double sample)
        {
            var result = b0 * sample + one;
            one = b1 * sample - a1 * result + two;
            two = b2 * sample - a2 * result;
            return result;
        }
    }
}
