using Tormel.Engine.Assets;
using Tormel.Engine.Sound;
using Tormel.Engine.Sound.Synthesis;
using Xunit;

namespace Tormel.Tests.Engine.Sound;

/// <summary>Checks of `content/sounds/`.</summary>
public sealed class SoundContentTests
{
    static readonly SoundBook book = new(new Content(GameHost.Content));

    [Fact]
    public void Sounds_are_as_long_as_told_begin_and_end_softly_and_never_clip_or_click()
    {
        var clips = book.Names.SelectMany(name => book[name]);
        Assert.Equal("", string.Join('\n', clips.Select(Fault).Where(fault => fault.Length > 0)));
    }

    static string Fault(AudioClip clip)
    {
        var samples = clip.Samples;
        var peak = samples.Max(Math.Abs);
        if (Math.Abs(samples.Length / (float)AudioClip.SampleRate - clip.Length) > 0.001f)
            return $"{clip} is not as long as told";
        if (peak > 0.502f)
            return $"{clip} is louder than -6 dB";
        if (peak < 0.05f)
            return $"{clip} can't be heard";
        if (Math.Abs(samples[0]) > 0.01f || Math.Abs(samples[^1]) > 0.001f)
            return $"{clip} begins or ends with a click";
        for (var i = 1; i < samples.Length; i++)
            if (Math.Abs(samples[i] - samples[i - 1]) > peak * 0.7f)
                return $"{clip} jumps at {i / (float)AudioClip.SampleRate} s";
        return "";
    }

    [Fact]
    public void Notes_climb_with_each_good_tap()
    {
        var steps = new[] { "C5", "D5", "E5", "G5", "A5", "C6" };
        Assert.Equal(
            steps,
            book["BlockLeaves"].Take(6).Select(clip => Loudest(clip.Samples, steps))
        );
    }

    [Theory]
    [InlineData("Mallet", "C5 H5", "'H5' is neither a note nor a frequency")]
    [InlineData("Mallet", "C5+", "'' is neither a note nor a frequency")]
    [InlineData("Kazoo", "C5", "There is no instrument 'Kazoo'")]
    public void A_mistake_in_a_sound_is_told_with_its_name(string on, string notes, string mistake)
    {
        using var content = GameHost.CopyTuning();
        File.WriteAllText(
            content.File("sounds/cues.json"),
            $$"""{"Tap": {"Layers": [{"On": "{{on}}", "Play": ["{{notes}}"]}] } }"""
        );
        Assert.Equal(
            $"\"Tap\" can't be played. {mistake}.",
            Assert.Throws<ContentException>(() => new SoundBook(new(content.Path))).Reason
        );
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"On": "Mallet", "Play": []}""")]
    public void A_sound_without_notes_is_silent(string layer)
    {
        using var content = GameHost.CopyTuning();
        File.WriteAllText(
            content.File("sounds/cues.json"),
            $$"""{"Tap": {"Layers": [{{layer}}]} }"""
        );
        Assert.Empty(new SoundBook(new(content.Path))["Tap"][0].Samples);
    }

    /// <summary>The one of some notes that a sound has most of.</summary>
    static string Loudest(float[] samples, string[] notes) =>
        notes.MaxBy(note =>
        {
            var sum = System.Numerics.Complex.Zero;
            var angle = Math.Tau * Note.Frequency(note) / AudioClip.SampleRate;
            for (var i = 0; i < samples.Length; i++)
                sum += System.Numerics.Complex.FromPolarCoordinates(samples[i], angle * i);
            return sum.Magnitude;
        })!;
}
