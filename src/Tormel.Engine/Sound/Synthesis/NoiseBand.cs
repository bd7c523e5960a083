namespace Tormel.Engine.Sound.Synthesis;

/// <summary>Adds noise around a note: a click, a puff, or a whoosh when the note glides.</summary>
static class NoiseBand
{
    public static void Add(Span<float> sound, Note note, Instrument instrument, float gain)
    {
        var envelope = new Envelope(instrument, instrument.Decay, note.Stretch);
        var length = Math.Min(envelope.Length, sound.Length);
        var damping = 2 * MathF.Sinh(MathF.Log(2) / 2 * instrument.Noise);
        var first = new BandFilter(damping);
        var second = new BandFilter(damping);
        var noise = 0x9E3779B9u;
        for (var i = 0; i < length; i++)
        {
            // Always the same noise, so that a sound is the same at every start.
            noise ^= noise << 13;
            noise ^= noise >> 17;
            noise ^= noise << 5;
            var white = noise / (float)uint.MaxValue * 2 - 1;
            var frequency = note.From + (note.To - note.From) * i / length;
            // A narrow band lets less through: make it as loud as a wide one.
            var makeUp = MathF.Sqrt(AudioClip.SampleRate / (2 * frequency * damping));
            var band = second.Next(first.Next(white, frequency), frequency);
            sound[i] += band * makeUp * envelope.Next() * gain;
        }
    }

    /// <summary>Lets through what lies around a frequency, which may move.</summary>
    struct BandFilter(float damping)
    {
        float band;
        float low;

        public float Next(float input, float frequency)
        {
            var g = MathF.Tan(MathF.PI * Math.Min(frequency, 16_000) / AudioClip.SampleRate);
            var high = (input - (damping + g) * band - low) / (1 + g * (g + damping));
            var middle = band + g * high;
            band = middle + g * high;
            low += 2 * g * middle;
            return middle * damping;
        }
    }
}
