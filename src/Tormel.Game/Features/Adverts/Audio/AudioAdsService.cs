/*
 * Gates audio adverts behind a set of conditions and keeps the game's two sound sources low while
 * one is heard. PlayAudioAdsSystem calls Play on each Execute, and the player answers through
 * StatusChanged. OnStatusChanged alone moves the state: it logs the event, lowers or restores the
 * volumes and stamps the end from which the next interval counts. Full-screen adverts and the
 * switching off of adverts only ask the player to pause, resume or stop; the state follows from
 * its answer.
 */
using Tormel.Engine.Sound;
using Tormel.Game.Base.App;

namespace Tormel.Game.Features.Adverts.Audio;

/// <summary>
/// Decides when an advert may be heard. The game's own sounds are low meanwhile; a full-screen advert makes it wait.
/// </summary>
public sealed class AudioAdsService : IDisposable
{
    const float VolumeDuringAd = 0.2f;

    readonly Contexts contexts;
    readonly IAudioAdPlayer player;
    readonly DateTime began = Host.Current.Clock.UtcNow;
    /// <summary>
    /// The volumes from before the advert. While it has entries, the sources are lowered.
    /// </summary>
    readonly List<(AudioSource Source, float Volume)> lowered = [];
    AudioAdStatus status = AudioAdStatus.Stopped;
    /// <summary>
    /// Begins at the earliest DateTime, so the interval holds nothing back before the first advert;
    /// only the ad-free seconds do.
    /// </summary>
    DateTime lastEnd;

    public AudioAdsService(Contexts contexts, IAudioAdPlayer player)
    {
        (this.contexts, this.player) = (contexts, player);
        player.StatusChanged += OnStatusChanged;
        player.Paid += OnPaid;
        Pauses.ShowingAdChanged += OnShowingAdChanged;
        AdService.Instance.AdsDisabledChanged += OnAdsDisabledChanged;
    }

    static AppPausedService Pauses => CorvaneService.Instance.AppPausedService;

    public bool IsPlaying => status is AudioAdStatus.Started or AudioAdStatus.Resumed;

    public bool CanPlay
    {
        get
        {
            var config = Configs.AudioAds;
            var now = Host.Current.Clock.UtcNow;
            // Levels count from 1 here: with AudioAdsMinLevel at 5, four completed levels are
            // enough. A paused advert is not playing by IsPlaying, so during a full-screen advert
            // it is IsShowingAd that keeps a new one from starting.
            return config.AudioAdsEnabled
                && !AdService.Instance.AdsDisabled
                && !IsPlaying
                && (now - lastEnd).TotalSeconds > config.AudioAdsIntervalSeconds
                && (now - began).TotalSeconds > config.AudioAdsInitialAdFreeSeconds
                && LevelService.CompletedLevels + 1 >= config.AudioAdsMinLevel
                && !Pauses.IsShowingAd
                && !ModalService.Instance.HasAnyEnabledModalUi
                && player.IsAdAvailable;
        }
    }

    public void Play()
    {
        if (CanPlay)
            player.Play();
    }

    public void Dispose()
    {
        // Stop comes before the handlers are removed, so that the Stopped status still reaches
        // OnStatusChanged and brings the volumes back.
        if (IsPlaying)
            player.Stop();
        player.StatusChanged -= OnStatusChanged;
        player.Paid -= OnPaid;
        Pauses.ShowingAdChanged -= OnShowingAdChanged;
        AdService.Instance.AdsDisabledChanged -= OnAdsDisabledChanged;
    }

    void OnShowingAdChanged(bool isShowing)
    {
        if (isShowing && IsPlaying)
            player.Pause();
        else if (!isShowing && status == AudioAdStatus.Paused)
            player.Resume();
    }

    void OnAdsDisabledChanged(bool areDisabled)
    {
        if (areDisabled && IsPlaying)
            player.Stop();
    }

    void OnStatusChanged(AudioAdStatus value)
    {
        status = value;
        if (NameOf(value) is { } name)
            Tell(name);
        if (IsPlaying)
            LowerSound();
        else
            RestoreSound();
        // A paused advert is still under way, so a pause doesn't move lastEnd, though the volumes
        // are back meanwhile.
        AdService.Instance.IsAudioAdPlaying = IsPlaying || value == AudioAdStatus.Paused;
        // One that failed counts too: the next try has time.
        if (!AdService.Instance.IsAudioAdPlaying)
            lastEnd = Host.Current.Clock.UtcNow;
    }

    /// <summary>
    /// Stopped and Canceled have no name, so they change the state without an event.
    /// </summary>
    static string? NameOf(AudioAdStatus status) =>
        status switch
        {
            AudioAdStatus.RequestFailed => "audio_ad_request_failed",
            AudioAdStatus.PlaybackFailed => "audio_ad_playback_failed",
            AudioAdStatus.Started => "audio_ad_started",
            AudioAdStatus.Paused => "audio_ad_paused",
            AudioAdStatus.Resumed => "audio_ad_resumed",
            AudioAdStatus.Skipped => "audio_ad_skipped",
            AudioAdStatus.Finished => "audio_ad_finished",
            _ => null,
        };

    void OnPaid(AudioAdPaid paid)
    {
        Tell(
            "audio_ad_paid",
            Params.New.Set("ecpm", paid.Ecpm).Set("ad_unit_id", paid.AdUnitId).Set("id", paid.Id)
        );
        // Ecpm is for a thousand adverts and one was heard: 2.5 is reported as 0.0025 dollars.
        AdRevenue.Report(
            paid.Ecpm / 1000,
            AdRevenue.UsDollars,
            "audio",
            "Banner",
            ("ad_unit_id", paid.AdUnitId)
        );
    }

    static void Tell(string name, Params? values = null) =>
        Kestrune.Event(name, LevelService.CurrentLevel, values);

    /// <summary>Who has muted the game hears the advert alone.</summary>
    void LowerSound()
    {
        var audio = contexts.audio;
        // A second call without a restore between would note 0.2 as the volume to go back to, and
        // the game would stay low.
        if (audio.isMuted || lowered.Count > 0)
            return;
        foreach (var source in new[] { audio.appAudioSource.Value, audio.gameAudioSource.Value })
        {
            lowered.Add((source, source.Volume));
            source.Volume = VolumeDuringAd;
        }
    }

    void RestoreSound()
    {
        foreach (var (source, volume) in lowered)
            source.Volume = volume;
        lowered.Clear();
    }
}
