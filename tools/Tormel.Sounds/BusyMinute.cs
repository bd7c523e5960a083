using Tormel.Engine.Sound;

namespace Tormel.Sounds;

/// <summary>A minute of quick play as the sound card gets it: a hundred taps, a few bumps, coins and a win.</summary>
static class BusyMinute
{
    const int Taps = 100;
    const int Seconds = 60;

    public static float[] Mix(SoundBook book)
    {
        var mixer = new SoundMixer();
        var minute = new float[Seconds * AudioClip.SampleRate];
        var stretch = minute.Length / Taps;
        var note = 0;
        for (var tap = 0; tap < Taps; tap++)
        {
            if (tap % 9 == 8)
            {
                Play("BlockBump");
                note = 0;
            }
            else
                Play("BlockLeaves", note++);
            if (tap % 25 == 20)
                Play("Coin");
            if (tap == Taps - 5)
                Play("LevelComplete");
            mixer.Mix(minute.AsSpan(tap * stretch, stretch));
        }
        return minute;

        void Play(string name, int step = 0) =>
            mixer.Play(book[name][step % book[name].Count], volume: 1, pitch: 1, loop: false);
    }
}
