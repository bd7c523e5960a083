using Tormel.Engine.Assets;
using Tormel.Engine.Sound.Synthesis;

namespace Tormel.Engine.Sound;

/// <summary>
/// All sounds that `content/sounds/` describes, by name. A sound is rendered when it is first heard, or before by
/// <see cref="RenderAhead"/>.
/// </summary>
public sealed class SoundBook
{
    const string CuesFile = "sounds/cues.json";

    readonly Dictionary<string, AudioClip[]> clips = new(StringComparer.Ordinal);

    public SoundBook(Content content)
    {
        var instruments = content.ReadJson(
            "sounds/instruments.json",
            RecipeJson.Default.DictionaryStringInstrument
        );
        var cues = content.ReadJson(CuesFile, RecipeJson.Default.DictionaryStringCue);
        var synthesizer = new Synthesizer(instruments);
        foreach (var (name, cue) in cues)
            try
            {
                clips[name] = [.. ClipsOf(name, cue, synthesizer)];
            }
            catch (FormatException mistake)
            {
                throw new ContentException(
                    CuesFile,
                    $"\"{name}\" can't be played. {mistake.Message}."
                );
            }
    }

    public IReadOnlyCollection<string> Names => clips.Keys;

    /// <summary>The clips of a sound: one, or one for each step of its scale.</summary>
    public IReadOnlyList<AudioClip> this[string name] =>
        clips.TryGetValue(name, out var steps)
            ? steps
            : throw new ContentException(CuesFile, $"there is no sound called \"{name}\".");

    /// <summary>Renders everything: on another thread, so that no first tap has to wait for its sound.</summary>
    public void RenderAhead(CancellationToken ending)
    {
        foreach (var clip in clips.Values.SelectMany(steps => steps))
        {
            ending.ThrowIfCancellationRequested();
            _ = clip.Samples;
        }
    }

    static IEnumerable<AudioClip> ClipsOf(string name, Cue cue, Synthesizer synthesizer)
    {
        var length = synthesizer.LengthOf(cue);
        var scale = cue.Scale.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (scale.Length == 0)
            return [new AudioClip(name, length, () => synthesizer.Render(cue))];
        var first = Note.Frequency(scale[0]);
        var notes = scale
            .Distinct()
            .ToDictionary(
                static step => step,
                step => new AudioClip($"{name} {step}", length, () =>
                    synthesizer.Render(cue, Note.Frequency(step) / first)
                )
            );
        return scale.Select(step => notes[step]);
    }
}
