using Tormel.Engine.Sound;

namespace Tormel.Game.Services.Audio;

/// <summary>The short way to a sound: one call, from anywhere in the game.</summary>
public static class Sounds
{
    static readonly AudioClip[] silence = [new("silence", [])];

    static Lazy<SoundBook?>? book;

    static Sounds() => Statics.OnReset(() => book = null);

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

    /// <summary>Plays a sound of the game once. Several calls for one sound in a frame are heard as one.</summary>
    public static void Play(Sound sound, float volume = 1, float pitch = 1)
    {
        var audio = Contexts.sharedInstance.audio;
        if (sound == Sound.None || !audio.hasGameAudioSource)
            return;
        if (pitch == 1)
        {
            audio.CreateGameAudio(Clip(sound)).AddVolume(volume);
            return;
        }
        var request = audio.CreatePooledAudio(Clip(sound));
        request.AddVolume(volume);
        request.AddPitch(pitch);
    }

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
