using System.Globalization;

namespace Tormel.Engine.Sound.Synthesis;

/// <summary>A note on its way from one frequency to another.</summary>
/// <param name="Stretch">How many times as long as usual it lasts.</param>
public readonly record struct Note(float Start, float From, float To, float Stretch)
{
    public static IEnumerable<Note> Read(Layer layer)
    {
        var start = layer.At;
        var steps = layer.Play.SelectMany(static line =>
            line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        );
        foreach (var step in steps)
        {
            if (step != ".")
                foreach (var tone in step.Split('+'))
                    yield return Read(tone, start);
            start += layer.Every;
        }
    }

    static Note Read(string tone, float start)
    {
        var parts = tone.Split(':');
        var pitches = parts[0].Split('>');
        return new Note(
            start,
            Frequency(pitches[0]),
            Frequency(pitches[^1]),
            parts.Length > 1 ? float.Parse(parts[1], CultureInfo.InvariantCulture) : 1
        );
    }

    /// <summary>Of a name such as "C5" or "F#4", or of a number of hertz.</summary>
    public static float Frequency(string pitch)
    {
        if (float.TryParse(pitch, CultureInfo.InvariantCulture, out var hertz))
            return hertz;
        var halfTones = pitch == "" ? -1 : "C D EF G A B".IndexOf(pitch[0]);
        if (halfTones < 0 || !char.IsDigit(pitch[^1]))
            throw new FormatException($"'{pitch}' is neither a note nor a frequency");
        if (pitch[1] == '#')
            halfTones++;
        var fromA4 = halfTones - 9 + 12 * (pitch[^1] - '4');
        return 440 * MathF.Pow(2, fromA4 / 12f);
    }
}
