using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Ads;

/// <summary>
/// The one way to breaks and adverts. Every request is answered exactly once, and none throws to its caller.
/// </summary>
public sealed partial class AdService
{
    static AdService? instance;

    readonly HashSet<object> blockers = new(ReferenceEqualityComparer.Instance);
    readonly InterstitialAdsService interstitials;
    readonly RewardedVideoAdsService rewardedVideos;
    bool isShowing;

    static AdService() => Statics.OnReset(() => instance = null);

    public static AdService Instance =>
        instance ??= new AdService(
            new BreakProvider("corvane_interstitial_enabled"),
            new BreakProvider("corvane_rewarded_enabled", worth: 0.1),
            new AdsUIService(Contexts.sharedInstance)
        );

    /// <param name="appOpen">For adverts when the game is opened; where there is none, they are like the others.</param>
    public AdService(
        IAdProvider interstitial,
        IAdProvider rewarded,
        IAdsUIService ui,
        IAdProvider? appOpen = null
    )
    {
        appOpenAds = new(this, appOpen ?? interstitial, ui);
        interstitials = new(this, interstitial, ui);
        rewardedVideos = new(this, rewarded, ui);
    }

    public event Action<bool>? AdsDisabledChanged;
    public event Action<int>? TotalInterstitialsChanged;
    public event Action<int>? TotalRewardedVideosChanged;
    public event Action<DateTime>? LastInterstitialTimeChanged;
    public event Action<DateTime>? LastRewardedVideoTimeChanged;

    /// <summary>The player sees no adverts any more; breaks that pay something are still offered.</summary>
    public bool AdsDisabled
    {
        get => AdSaves.AdsDisabled.Value == 1;
        set
        {
            var changed = AdsDisabled != value;
            AdSaves.AdsDisabled.Value = value ? 1 : 0;
            if (!changed)
                return;
            Tracking.Instance.SetFirebaseUserProperty("noads", value ? "true" : "false");
            if (value)
                DestroyBanner();
            else
                TryShowBanner();
            AdsDisabledChanged?.Invoke(value);
        }
    }

    /// <summary>Rewards come without a break.</summary>
    public bool RewardedVideosDisabled
    {
        get => AdSaves.RewardedVideosDisabled.Value;
        set => AdSaves.RewardedVideosDisabled.Value = value;
    }

    public int TotalInterstitials => AdSaves.TotalInterstitials.Value;
    public int TotalRewardedVideos => AdSaves.TotalRewardedVideos.Value;

    /// <summary>When the last advert or break ended, as pacing counts it. In UTC.</summary>
    public DateTime LastInterstitialTime
    {
        get;
        set
        {
            field = value;
            LastInterstitialTimeChanged?.Invoke(value);
        }
    } = Host.Current.Clock.UtcNow;

    public DateTime LastRewardedVideoTime
    {
        get;
        private set
        {
            field = value;
            LastRewardedVideoTimeChanged?.Invoke(value);
        }
    }

    /// <summary>An advert to listen to is playing.</summary>
    public bool IsAudioAdPlaying { get; internal set; }

    /// <summary>Chances for an advert that passed unused.</summary>
    public int SkippedInterstitial { get; set; }

    public bool AreRewardedVideosEnabled => rewardedVideos.AreRewardedVideosEnabled;

    public bool AreAdsBlocked => blockers.Count > 0;

    /// <summary>The first minutes of a new player are free of adverts.</summary>
    public void Init(bool isFirstSession)
    {
        var config = Configs.App;
        var extra = isFirstSession ? config.FirstAdFreeSeconds - config.AdFreeSeconds : 0;
        LastInterstitialTime = Host.Current.Clock.UtcNow.AddSeconds(Math.Max(0, extra));
        LastRewardedVideoTime = LastInterstitialTime;
    }

    /// <summary>Holds adverts back until the same holder calls <see cref="Unblock"/>.</summary>
    public void Block(object holder) => blockers.Add(holder);

    public void Unblock(object holder) => blockers.Remove(holder);

    /// <summary>Asks for an advert at a natural pause of the game; pacing and blockers may refuse it.</summary>
    public void ShowInterstitial(
        AdCallParameters parameters,
        Action<AdInterstitialResult>? onClosed = null
    ) => RequestInterstitial(force: false, onClosed);

    public void ShowInterstitial(
        InterAdCallParameters parameters,
        Action<AdInterstitialResult>? onClosed = null
    ) => RequestInterstitial(force: false, onClosed);

    /// <summary>The same without asking pacing or blockers.</summary>
    public void ForceShowInterstitial(
        InterAdCallParameters parameters,
        Action<AdInterstitialResult>? onClosed = null
    ) => RequestInterstitial(force: true, onClosed);

    /// <summary>Shows a break; <paramref name="onRewardedVideo"/> hears whether it was watched to its end.</summary>
    public void ShowRewardedVideo(
        AdCallParameters parameters,
        Action<bool>? onRewardedVideo = null,
        Action? onRewardedVideoFailed = null
    ) =>
        ShowRewardedVideo(
            RvAdCallParameters.For(parameters),
            onRewardedVideo,
            onRewardedVideoFailed
        );

    // The answer runs on its own after everything is tidied up: an error of the caller's goes to the game's frame.
    public async void ShowRewardedVideo(
        RvAdCallParameters parameters,
        Action<bool>? onRewardedVideo = null,
        Action? onRewardedVideoFailed = null
    )
    {
        var result = await OneAtATime(() => rewardedVideos.ShowRewardedVideo(parameters));
        if (result.Success)
            onRewardedVideo?.Invoke(result.Rewarded);
        else
            onRewardedVideoFailed?.Invoke();
    }

    async void RequestInterstitial(bool force, Action<AdInterstitialResult>? onClosed)
    {
        var shown = await OneAtATime(() => interstitials.ShowInterstitial(force));
        if (shown)
            InterstitialDisplayed();
        onClosed?.Invoke(new(shown));
    }

    /// <summary>While something is shown, every other request fails at once; so does one that goes wrong.</summary>
    async Task<T?> OneAtATime<T>(Func<Task<T>> show)
    {
        if (isShowing)
            return default;
        isShowing = true;
        try
        {
            return await show();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            return default;
        }
        finally
        {
            isShowing = false;
        }
    }

    void InterstitialDisplayed()
    {
        LastInterstitialTime = Host.Current.Clock.UtcNow;
        var total = ++AdSaves.TotalInterstitials.Value;
        if (CorvaneService.Instance.IsFirstSession)
            AdSaves.TotalInterstitialsFirstSession.Value = total;
        TotalInterstitialsChanged?.Invoke(total);
    }

    internal void RewardedVideoCompleted()
    {
        LastRewardedVideoTime = LastInterstitialTime = Host.Current.Clock.UtcNow;
        SkippedInterstitial = 0;
        var total = ++AdSaves.TotalRewardedVideos.Value;
        if (CorvaneService.Instance.IsFirstSession)
            AdSaves.TotalRewardedVideosFirstSession.Value++;
        TotalRewardedVideosChanged?.Invoke(total);
    }
}
