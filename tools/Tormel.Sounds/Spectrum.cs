using System.Numerics;
using Tormel.Engine.Sound;

namespace Tormel.Sounds;

/// <summary>How loud each frequency is in a short stretch of sound.</summary>
sealed class Spectrum
{
    const int Length = 2048;

    readonly Complex[] values = new Complex[Length];

    /// <param name="middle">The sample in the middle of the stretch.</param>
    public void Look(float[] samples, int middle)
    {
        for (var i = 0; i < Length; i++)
        {
            var from = middle - Length / 2 + i;
            var window = 0.5 - 0.5 * Math.Cos(Math.Tau * i / Length);
            values[i] = from >= 0 && from < samples.Length ? samples[from] * window : 0;
        }
        Transform(values);
    }

    /// <summary>1 = a sine at full volume.</summary>
    public float Loudness(float hertz)
    {
        var place = hertz * Length / AudioClip.SampleRate;
        var (below, share) = ((int)place, place - (int)place);
        var level = values[below].Magnitude * (1 - share) + values[below + 1].Magnitude * share;
        return (float)(level * 4 / Length);
    }

    /// <summary>Halves the work again and again: even places on one side, odd ones on the other.</summary>
    static void Transform(Span<Complex> values)
    {
        if (values.Length == 1)
            return;
        var half = values.Length / 2;
        var (even, odd) = (new Complex[half], new Complex[half]);
        for (var i = 0; i < half; i++)
            (even[i], odd[i]) = (values[2 * i], values[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (var i = 0; i < half; i++)
        {
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -Math.Tau * i / values.Length);
            (values[i], values[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }
}
