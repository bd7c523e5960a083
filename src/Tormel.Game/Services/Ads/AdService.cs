namespace Tormel.Game.Services.Ads;

/// <summary>
/// The one way to breaks and adverts. Every request is answered exactly once, and none throws to its caller.
/// </summary>
public sealed class AdService
{
    static AdService? instance;

    static AdService() => Statics.OnReset(() => instance = null);

    public static AdService Instance => instance ??= new AdService();

    /// <summary>Asks for an advert at a natural pause of the game; pacing and blockers may refuse it.</summary>
    public void ShowInterstitial(
        AdCallParameters parameters,
        Action<AdInterstitialResult>? onClosed = null
    ) => onClosed?.Invoke(new(false));

    public void ShowInterstitial(
        InterAdCallParameters parameters,
        Action<AdInterstitialResult>? onClosed = null
    ) => onClosed?.Invoke(new(false));

    /// <summary>The same without asking pacing or blockers.</summary>
    public void ForceShowInterstitial(
        InterAdCallParameters parameters,
        Action<AdInterstitialResult>? onClosed = null
    ) => onClosed?.Invoke(new(false));

    /// <summary>Shows a break; <paramref name="onRewardedVideo"/> hears whether it was watched to its end.</summary>
    public void ShowRewardedVideo(
        AdCallParameters parameters,
        Action<bool>? onRewardedVideo = null,
        Action? onRewardedVideoFailed = null
    ) => onRewardedVideo?.Invoke(true);

    public void ShowRewardedVideo(
        RvAdCallParameters parameters,
        Action<bool>? onRewardedVideo = null,
        Action? onRewardedVideoFailed = null
    ) => onRewardedVideo?.Invoke(true);

    public bool AreRewardedVideosEnabled => true;

    /// <summary>Holds adverts back until the same holder calls <see cref="Unblock"/>.</summary>
    public void Block(object holder) { }

    public void Unblock(object holder) { }
}
