namespace Tormel.Engine.Sound.Synthesis;

/// <summary>How a note sounds: a tone made of partials or a band of noise, how it swells and how it dies away.</summary>
public sealed record Instrument
{
    public IReadOnlyList<Partial> Partials { get; set; } = [new()];

    /// <summary>Makes it noise around the note instead of a tone; the width of the band in octaves.</summary>
    public float Noise { get; set; }

    /// <summary>Seconds until it is at its loudest.</summary>
    public float Attack { get; set; } = 0.002f;

    /// <summary>Seconds that it stays there.</summary>
    public float Hold { get; set; }

    /// <summary>Seconds in which it dies away.</summary>
    public float Decay { get; set; } = 0.2f;

    public float Length => Attack + Hold + Decay;
}

/// <summary>One sine of a tone.</summary>
public sealed record Partial
{
    /// <summary>Its frequency, in those of the note.</summary>
    public float Ratio { get; set; } = 1;
    public float Gain { get; set; } = 1;

    /// <summary>Seconds in which it dies away, where it does so before the rest.</summary>
    public float? Decay { get; set; }
}
