using System.Numerics;

namespace Tormel.Engine.Sound.Synthesis;

/// <summary>Adds sines to a sound.</summary>
static class Tone
{
    /// <summary>Higher partials than this would fold back as false notes.</summary>
    const float Highest = 18_000;

    public static void Add(Span<float> sound, Note note, Instrument instrument, float gain)
    {
        foreach (var partial in instrument.Partials)
            if (Math.Max(note.From, note.To) * partial.Ratio < Highest)
                Add(sound, note, instrument, partial, gain * partial.Gain);
    }

    /// <summary>A pointer turns once a wave, and faster or slower while the note glides.</summary>
    static void Add(
        Span<float> sound,
        Note note,
        Instrument instrument,
        Partial partial,
        float gain
    )
    {
        var envelope = new Envelope(instrument, partial.Decay ?? instrument.Decay, note.Stretch);
        var length = Math.Min(envelope.Length, sound.Length);
        var first = AngleOf(note.From * partial.Ratio);
        var last = AngleOf(note.To * partial.Ratio);
        var pointer = Complex.One;
        var turn = Complex.FromPolarCoordinates(1, first);
        var change = Complex.FromPolarCoordinates(1, (last - first) / length);
        for (var i = 0; i < length; i++)
        {
            sound[i] += (float)pointer.Imaginary * envelope.Next() * gain;
            pointer *= turn;
            turn *= change;
        }
    }

    static double AngleOf(float frequency) => Math.Tau * frequency / AudioClip.SampleRate;
}
