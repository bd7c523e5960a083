namespace Tormel.Engine.Sound;

/// <summary>
/// A sound by name. Its samples are mono, 44,100 a second, from -1 to 1, and made when they are first asked for, on any
/// thread.
/// </summary>
public sealed class AudioClip
{
    public const int SampleRate = 44_100;

    readonly Lazy<float[]> samples;

    public string Name { get; }

    /// <summary>Seconds at normal pitch.</summary>
    public float Length { get; }

    public AudioClip(string name, float[] samples)
        : this(name, samples.Length / (float)SampleRate, () => samples) => _ = Samples;

    public AudioClip(string name, float length, Func<float[]> render)
    {
        Name = name;
        Length = length;
        samples = new Lazy<float[]>(render);
    }

    public float[] Samples => samples.Value;

    /// <summary>Its samples can be had without waiting.</summary>
    public bool IsReady => samples.IsValueCreated;

    public override string ToString() => Name;
}
