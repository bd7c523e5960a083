namespace Tormel.Engine.Sound;

/// <summary>
/// Mixes all voices into one stream. The game starts and changes them on its thread; the sound card asks for the
/// next stretch on its own.
/// </summary>
public sealed class SoundMixer : ISoundOutput
{
    const int MostVoices = 48;
    const float MostChangeASample = 0.002f;

    readonly Lock gate = new();
    readonly Voice[] voices = new Voice[MostVoices];
    int lastNumber;

    public int Play(AudioClip clip, float volume, float pitch, bool loop)
    {
        if (clip.Samples.Length == 0)
            return 0;
        lock (gate)
        {
            ref var voice = ref voices[FreePlace()];
            voice = new()
            {
                Number = ++lastNumber,
                Samples = clip.Samples,
                Volume = volume,
                Wanted = volume,
                Pitch = pitch,
                Loops = loop,
            };
            return voice.Number;
        }
    }

    public void Change(int voice, float volume, float pitch)
    {
        lock (gate)
        {
            var place = Find(voice);
            if (place < 0)
                return;
            voices[place].Wanted = volume;
            voices[place].Pitch = pitch;
        }
    }

    public void Stop(int voice)
    {
        lock (gate)
        {
            // Fades out within a few milliseconds, or it would click.
            var place = Find(voice);
            if (place < 0)
                return;
            voices[place].Wanted = 0;
            voices[place].IsEnding = true;
        }
    }

    public bool IsPlaying(int voice)
    {
        lock (gate)
            return Find(voice) is >= 0 and var place && !voices[place].IsEnding;
    }

    /// <summary>Writes the next samples, mono.</summary>
    public void Mix(Span<float> samples)
    {
        samples.Clear();
        lock (gate)
        {
            foreach (ref var voice in voices.AsSpan())
                if (voice.Samples != null)
                    voice.AddTo(samples);
        }
        foreach (ref var sample in samples)
            sample = Soften(sample);
    }

    // Many sounds at once are pressed together instead of cut off.
    static float Soften(float sample)
    {
        var size = MathF.Abs(sample);
        return size <= 0.6f ? sample : MathF.CopySign(1 - 0.16f / (size - 0.2f), sample);
    }

    int Find(int number)
    {
        for (var i = 0; i < MostVoices; i++)
            if (voices[i].Samples != null && voices[i].Number == number)
                return i;
        return -1;
    }

    // Without a free place the oldest voice that doesn't loop gives way.
    int FreePlace()
    {
        var oldest = 0;
        for (var i = 0; i < MostVoices; i++)
        {
            if (voices[i].Samples == null)
                return i;
            if (
                !voices[i].Loops
                && (voices[oldest].Loops || voices[i].Number < voices[oldest].Number)
            )
                oldest = i;
        }
        return oldest;
    }

    struct Voice
    {
        public int Number;
        public float[]? Samples;
        public double Place;
        public float Volume;
        public float Wanted;
        public float Pitch;
        public bool Loops;
        public bool IsEnding;

        public void AddTo(Span<float> target)
        {
            var samples = Samples!;
            foreach (ref var sum in target)
            {
                var first = (int)Place;
                if (first >= samples.Length)
                {
                    if (!Loops)
                    {
                        Samples = null;
                        return;
                    }
                    Place -= samples.Length;
                    first = (int)Place;
                }
                var next =
                    first + 1 < samples.Length ? samples[first + 1]
                    : Loops ? samples[0]
                    : 0;
                var share = (float)(Place - first);
                sum += (samples[first] + (next - samples[first]) * share) * Volume;
                Place += Math.Max(0.01f, Pitch);
                Volume += Math.Clamp(Wanted - Volume, -MostChangeASample, MostChangeASample);
            }
            if (IsEnding && Volume == 0)
                Samples = null;
        }
    }
}
