using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Beats;

/// <summary>Raises a beat at a steady pace.</summary>
public sealed record BeatCounter
{
    float samplePeriod;
    float sampleOffset;
    double nextBeatSample;

    public float Bpm { get; init; } = 120;
    public BeatType BeatType { get; init; } = BeatType.OnBeat;
    public BeatValue BeatValue { get; init; } = BeatValue.QuarterBeat;

    /// <summary>Makes everything so many times as long.</summary>
    public int BeatScalar { get; init; } = 1;

    /// <summary>How much later than the beat it is raised.</summary>
    public BeatValue BeatOffset { get; init; }

    /// <summary>The offset counts back from the next beat.</summary>
    public bool NegativeBeatOffset { get; init; }

    /// <param name="time">Seconds of the audio clock, as in <see cref="CheckBeat"/>.</param>
    public void Initialize(double time)
    {
        samplePeriod = BeatDecimalValues.SamplesOf(BeatValue, Bpm);
        if (BeatOffset != BeatValue.None)
        {
            sampleOffset = BeatDecimalValues.SamplesOf(BeatOffset, Bpm);
            if (NegativeBeatOffset)
                sampleOffset = samplePeriod - sampleOffset;
        }
        samplePeriod *= BeatScalar;
        sampleOffset *= BeatScalar;
        nextBeatSample = time * AudioClip.SampleRate;
    }

    /// <summary>True when a beat is due. After a stall the missed ones follow one by one.</summary>
    public bool CheckBeat(double time)
    {
        if (time * AudioClip.SampleRate < nextBeatSample + sampleOffset)
            return false;
        nextBeatSample += samplePeriod;
        return true;
    }
}
