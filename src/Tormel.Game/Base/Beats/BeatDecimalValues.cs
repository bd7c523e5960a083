using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Beats;

/// <summary>How often a note value comes in one beat. A dotted note is half as long again.</summary>
public static class BeatDecimalValues
{
    const float DottedBeatModifier = 1.5f;

    /// <summary>By <see cref="BeatValue"/>.</summary>
    public static readonly float[] Values =
    [
        0,
        4,
        4 / DottedBeatModifier,
        2,
        2 / DottedBeatModifier,
        1,
        1 / DottedBeatModifier,
        0.5f,
        0.5f / DottedBeatModifier,
        0.25f,
        0.25f / DottedBeatModifier,
    ];

    /// <summary>Samples from one note of this value to the next; without end for none.</summary>
    public static float SamplesOf(BeatValue value, float bpm) =>
        60 / (bpm * Values[(int)value]) * AudioClip.SampleRate;
}
