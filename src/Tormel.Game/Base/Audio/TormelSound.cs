namespace Tormel.Game.Base.Audio;

/// <summary>
/// A sound that goes one step up its scale each time it is played, and starts again after a pause or a reset.
/// </summary>
public sealed class TormelSound(Sound sound)
{
    const double Never = -1;

    /// <summary>How loud something is that the player hasn't done.</summary>
    public const float FromAfar = 0.33f;

    int playCounter;
    double lastPlayTime = Never;

    /// <summary>Seconds between two plays at least; what comes sooner is left out.</summary>
    public float MinDeltaTime { get; init; } = 0.04f;

    public float Volume { get; init; } = 1;

    /// <summary>Seconds of silence after which it starts again; 0 = only after a reset.</summary>
    public float AutoResetOffset { get; init; }

    /// <summary>False when it was left out.</summary>
    public bool Play(AudioContext audio)
    {
        var now = Host.Current.Clock.Time;
        if (AutoResetOffset > MinDeltaTime && now - lastPlayTime > AutoResetOffset)
            Reset();
        if (sound == Sound.None || (lastPlayTime != Never && now - lastPlayTime < MinDeltaTime))
            return false;
        var clips = Sounds.Clips(sound);
        audio.CreateGameAudio(clips[playCounter % clips.Count]).AddVolume(Volume);
        playCounter++;
        lastPlayTime = now;
        return true;
    }

    public void Reset()
    {
        playCounter = 0;
        lastPlayTime = Never;
    }
}
