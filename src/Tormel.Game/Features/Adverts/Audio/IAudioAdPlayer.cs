namespace Tormel.Game.Features.Adverts.Audio;

public enum AudioAdStatus
{
    RequestFailed,
    PlaybackFailed,
    Started,
    Paused,
    Resumed,
    Skipped,
    Stopped,
    Canceled,
    Finished,
}

/// <summary>What an advert has brought.</summary>
/// <param name="Ecpm">US dollars for a thousand of them.</param>
public sealed record AudioAdPaid(double Ecpm, string AdUnitId, string Id);

/// <summary>Plays adverts to listen to, and says how it goes.</summary>
public interface IAudioAdPlayer
{
    event Action<AudioAdStatus>? StatusChanged;
    event Action<AudioAdPaid>? Paid;

    bool IsAdAvailable { get; }

    void Play();
    void Pause();
    void Resume();
    void Stop();
}
