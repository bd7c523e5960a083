using Tormel.Engine.Sound;
using Xunit;

namespace Tormel.Tests.Engine.Sound;

public class SoundMixerTests
{
    readonly SoundMixer mixer = new();
    readonly AudioClip steady = new("steady", [.. Enumerable.Repeat(0.25f, 1000)]);

    [Fact]
    public void Voices_add_up_and_end_with_their_clip()
    {
        var first = mixer.Play(steady, 1, 1, loop: false);
        mixer.Play(steady, 0.5f, 1, loop: false);

        Assert.Equal(0.375f, Mix(900)[500], 3);
        Assert.True(mixer.IsPlaying(first));
        Assert.Equal(0, Mix(200)[150]);
        Assert.False(mixer.IsPlaying(first));
    }

    [Fact]
    public void A_higher_pitch_is_over_sooner_and_a_loop_never_is()
    {
        var high = mixer.Play(steady, 1, 2, loop: false);
        var loop = mixer.Play(steady, 1, 2, loop: true);

        Mix(600);

        Assert.False(mixer.IsPlaying(high));
        Assert.True(mixer.IsPlaying(loop));
    }

    [Fact]
    public void Stopping_fades_out_without_a_click()
    {
        var voice = mixer.Play(steady, 1, 1, loop: true);
        Mix(100);

        mixer.Stop(voice);

        var end = Mix(1000);
        Assert.False(mixer.IsPlaying(voice));
        Assert.Equal(0, end[^1]);
        Assert.All(end.Zip(end.Skip(1)), pair => Assert.True(pair.First - pair.Second < 0.01f));
    }

    [Fact]
    public void Any_number_of_loud_voices_stays_within_range()
    {
        var loud = new AudioClip("loud", [.. Enumerable.Repeat(-1f, 1000)]);
        var loop = mixer.Play(steady, 0, 1, loop: true);
        for (var i = 0; i < 200; i++)
            Assert.NotEqual(0, mixer.Play(loud, 1, 1, loop: false));

        Assert.All(Mix(100), sample => Assert.InRange(sample, -1, 1));
        Assert.True(mixer.IsPlaying(loop));
    }

    float[] Mix(int count)
    {
        var samples = new float[count];
        mixer.Mix(samples);
        return samples;
    }
}
