namespace Tormel.Engine.Sound.Synthesis;

/// <summary>Loudness over time: a soft rise, a stay, and a fall that ends at exactly nothing.</summary>
struct Envelope
{
    /// <summary>How steeply the fall begins.</summary>
    const double Steepness = 5;

    static readonly double floor = Math.Exp(-Steepness);

    readonly int attack;
    readonly int fallStart;
    readonly double fallStep;
    double fall = 1;
    int position;

    public int Length { get; }

    public Envelope(Instrument instrument, float decay, float stretch)
    {
        attack = Math.Max(1, ToSamples(instrument.Attack));
        fallStart = attack + ToSamples(instrument.Hold * stretch);
        var falling = Math.Max(1, ToSamples(decay * stretch));
        fallStep = Math.Exp(-Steepness / falling);
        Length = fallStart + falling;
    }

    public float Next()
    {
        var now = position++;
        if (now < attack)
            return 0.5f - 0.5f * MathF.Cos(MathF.PI * now / attack);
        if (now < fallStart)
            return 1;
        fall *= fallStep;
        return (float)Math.Max(0, (fall - floor) / (1 - floor));
    }

    static int ToSamples(float seconds) => (int)(seconds * AudioClip.SampleRate);
}
