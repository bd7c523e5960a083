namespace Tormel.Game.Services.Ads;

/// <summary>Whether an advert at the start was shown to its end.</summary>
public readonly record struct AdAppOpenResult(bool Success);

/// <summary>Kinds of adverts that a desktop has no place for: "not shown" is the answer, and it comes at once.</summary>
public sealed partial class AdService
{
    /// <summary>There is no strip at the bottom of the screen that others would have to make room for.</summary>
    public bool IsBannerVisible => false;

    public bool IsAppOpenAdReady => false;

    /// <summary>An advert to listen to is playing: other sounds would wait.</summary>
    public bool IsAudioAdPlaying => false;

    public void ShowAppOpenAd(AdCallParameters place, Action<AdAppOpenResult>? onClosed = null) =>
        onClosed?.Invoke(new(Success: false));

    public void TryShowBanner() { }

    public void DestroyBanner() { }
}
