namespace Tormel.Engine.Sound.Synthesis;

/// <summary>Turns recipes into samples.</summary>
public sealed class Synthesizer(IReadOnlyDictionary<string, Instrument> instruments)
{
    /// <summary>-6 dB: two sounds at once don't overload the output.</summary>
    const float Peak = 0.5f;

    /// <summary>Seconds that a sound takes, known before it is rendered. One without notes is silent.</summary>
    public float LengthOf(Cue cue) =>
        cue.Layers.SelectMany(layer =>
                Note.Read(layer).Select(note => note.Start + LengthOf(note, InstrumentOf(layer)))
            )
            .DefaultIfEmpty()
            .Max() + (cue.Room > 0 ? Room.Tail : 0);

    /// <param name="transposition">What all frequencies of tones are multiplied by.</param>
    public float[] Render(Cue cue, float transposition = 1)
    {
        var sound = new float[ToSamples(LengthOf(cue))];
        foreach (var layer in cue.Layers)
            Add(sound, layer, transposition);
        if (cue.Room > 0)
            Room.Add(sound, cue.Room);
        FadeOut(sound);
        SetLevel(sound, cue.Level);
        return sound;
    }

    static float LengthOf(Note note, Instrument instrument) =>
        instrument.Attack + (instrument.Hold + instrument.Decay) * note.Stretch;

    void Add(float[] sound, Layer layer, float transposition)
    {
        var instrument = InstrumentOf(layer);
        var gain = ToGain(layer.Level);
        foreach (var note in Note.Read(layer))
        {
            var rest = sound.AsSpan(ToSamples(note.Start));
            if (instrument.Noise > 0)
                NoiseBand.Add(rest, note, instrument, gain);
            else
                Tone.Add(
                    rest,
                    note with
                    {
                        From = note.From * transposition,
                        To = note.To * transposition,
                    },
                    instrument,
                    gain
                );
        }
    }

    Instrument InstrumentOf(Layer layer) =>
        instruments.GetValueOrDefault(layer.On)
        ?? throw new FormatException($"There is no instrument '{layer.On}'");

    static void FadeOut(float[] sound)
    {
        var length = Math.Min(sound.Length, AudioClip.SampleRate / 100);
        for (var i = 0; i < length; i++)
            sound[^(i + 1)] *= i / (float)length;
    }

    static void SetLevel(float[] sound, float level)
    {
        var loudest = 0f;
        foreach (var sample in sound)
            loudest = Math.Max(loudest, Math.Abs(sample));
        if (loudest == 0)
            return;
        var gain = Peak * ToGain(level) / loudest;
        for (var i = 0; i < sound.Length; i++)
            sound[i] *= gain;
    }

    static float ToGain(float decibels) => MathF.Pow(10, decibels / 20);

    static int ToSamples(float seconds) => (int)(seconds * AudioClip.SampleRate);
}
