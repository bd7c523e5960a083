/*
 * Plays a game sound as if it were an advert and raises the same statuses that AudioAdsService
 * listens for. Begin starts the sound and a watch over it; End closes both and reports why.
 */
using Tormel.Engine.Sound;

namespace Tormel.Game.Features.Adverts.Audio;

/// <summary>A short tune of the game stands in for an advert.</summary>
sealed class LocalAudioAd : IAudioAdPlayer
{
    readonly AudioSource source = new();
    Scope? playing;

    public event Action<AudioAdStatus>? StatusChanged;

    /// <summary>It brings nothing.</summary>
    public event Action<AudioAdPaid>? Paid
    {
        add { }
        remove { }
    }

    public bool IsAdAvailable => true;

    public void Play() => Begin(AudioAdStatus.Started);

    /// <summary>It begins anew: the tune is short.</summary>
    public void Resume() => Begin(AudioAdStatus.Resumed);

    public void Pause() => End(AudioAdStatus.Paused);

    public void Stop() => End(AudioAdStatus.Stopped);

    void Begin(AudioAdStatus status)
    {
        source.PlayOnce(Sounds.Clip(Sound.LevelComplete));
        playing = Host.Current.Scope.Child("audio advert");
        // The source tells nobody that it is done, so each step looks whether it has fallen
        // silent.
        playing.EveryStep(() =>
        {
            if (!source.IsPlaying)
                End(AudioAdStatus.Finished);
        });
        StatusChanged?.Invoke(status);
    }

    void End(AudioAdStatus status)
    {
        // The watch ends before the sound does; otherwise it could take the silence after a pause
        // or stop for a finished advert.
        playing?.End();
        source.Stop();
        StatusChanged?.Invoke(status);
    }
}
