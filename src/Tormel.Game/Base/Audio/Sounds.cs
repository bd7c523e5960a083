using Tormel.Engine.Sound;

namespace Tormel.Game.Base.Audio;

/// <summary>The short way to a sound: one call, from anywhere in the game.</summary>
public static class Sounds
{
    /// <summary>Seconds within which the ear takes two of a kind for one, only louder and rougher.</summary>
    const double Apart = 0.05;

    static readonly AudioClip[] silence = [new("silence", [])];
    static readonly Dictionary<Sound, double> lastPlayed = [];

    static Lazy<SoundBook?>? book;

    static Sounds() =>
        Statics.OnReset(static () =>
        {
            book = null;
            lastPlayed.Clear();
        });

    /// <summary>Null when its files can't be read: then the game is silent.</summary>
    static SoundBook? Book => Opened.Value;

    /// <summary>Whoever takes its value first reads the files, on any thread.</summary>
    static Lazy<SoundBook?> Opened
    {
        get
        {
            var content = Host.Current.Content;
            return book ??= new(() => Try(() => new SoundBook(content)));
        }
    }

    /// <summary>Half tones from A up to notes of the scale that all sounds share, so that no chain of them turns sour.</summary>
    static readonly int[] ladder = [0, 3, 5, 10];

    /// <summary>Plays a sound of the game once. Several calls for one sound in quick succession are heard as one.</summary>
    /// <param name="step">Which note of the sound's scale, counted from the lowest.</param>
    public static void Play(Sound sound, float volume = 1, float pitch = 1, int step = 0)
    {
        var audio = Contexts.sharedInstance.audio;
        if (sound == Sound.None || !audio.hasGameAudioSource)
            return;
        var now = Host.Current.Clock.UnscaledTime;
        if (lastPlayed.TryGetValue(sound, out var last) && now - last < Apart)
            return;
        lastPlayed[sound] = now;
        var clips = Clips(sound);
        var clip = clips[step % clips.Count];
        if (pitch == 1)
        {
            audio.CreateGameAudio(clip).AddVolume(volume);
            return;
        }
        var request = audio.CreatePooledAudio(clip);
        request.AddVolume(volume);
        request.AddPitch(pitch);
    }

    /// <summary>Plays one of several that follow closely: up an octave in all, and many are hardly louder than one.</summary>
    public static void PlayInShower(Sound sound, int index, int count) =>
        Play(sound, MathF.Pow(count, -0.3f), Climb(index * 5 / Math.Max(5, count)));

    /// <summary>The pitch so many notes higher.</summary>
    public static float Climb(int notes) =>
        MathF.Pow(2, notes / ladder.Length + ladder[notes % ladder.Length] / 12f);

    public static AudioClip Clip(Sound sound) => Clips(sound)[0];

    /// <summary>A sound with a scale has a clip for each of its steps, from the lowest up.</summary>
    public static IReadOnlyList<AudioClip> Clips(Sound sound) =>
        Try(() => Book?[sound.ToString()]) ?? silence;

    /// <summary>Renders all sounds in the background, so that no first tap waits for its own.</summary>
    public static void RenderAhead()
    {
        var (opened, ending) = (Opened, Host.Current.Scope.Token);
        Task.Run(() => opened.Value?.RenderAhead(ending), ending).FireAndForget();
    }

    /// <summary>A mistake in a sound is told in the log and heard as silence; nobody who plays one has to expect it.</summary>
    static T? Try<T>(Func<T?> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (ContentException mistake)
        {
            Log.Exception(mistake);
            return null;
        }
    }
}
