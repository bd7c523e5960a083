using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Beats;

/// <summary>Raises beats in a pattern that repeats.</summary>
public sealed record PatternCounter
{
    float[] samplePeriods = [];
    int sequenceIndex;
    double nextBeatSample;

    public float Bpm { get; init; } = 120;
    public IReadOnlyList<BeatValue> BeatValues { get; init; } = [];

    /// <summary>Makes everything so many times as long.</summary>
    public int BeatScalar { get; init; } = 1;

    /// <param name="time">Seconds of the audio clock, as in <see cref="CheckBeat"/>.</param>
    public void Initialize(double time)
    {
        samplePeriods =
        [
            .. BeatValues.Select(value => BeatDecimalValues.SamplesOf(value, Bpm) * BeatScalar),
        ];
        sequenceIndex = 0;
        nextBeatSample = time * AudioClip.SampleRate;
    }

    public bool CheckBeat(double time)
    {
        if (time * AudioClip.SampleRate < nextBeatSample)
            return false;
        nextBeatSample += samplePeriods[sequenceIndex];
        sequenceIndex = (sequenceIndex + 1) % samplePeriods.Length;
        return true;
    }
}
