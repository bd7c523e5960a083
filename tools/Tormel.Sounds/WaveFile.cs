/*
 * Writes the 44 bytes of a WAV header for one channel and then the samples, all little-endian as
 * BinaryWriter does it.
 */
using Tormel.Engine.Sound;

namespace Tormel.Sounds;

/// <summary>Writes samples as a 16-bit WAV file.</summary>
static class WaveFile
{
    const int BytesPerSample = 2;

    public static void Write(string path, float[] samples)
    {
        using var writer = new BinaryWriter(File.Create(path));
        var size = samples.Length * BytesPerSample;
        writer.Write("RIFF"u8);
        // The size of all that follows this field: 36 more header bytes and the samples.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(AudioClip.SampleRate);
        writer.Write(AudioClip.SampleRate * BytesPerSample);
        writer.Write((short)BytesPerSample);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        // Without the clamp, samples beyond 1 would not fit a short.
        foreach (var sample in samples)
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
