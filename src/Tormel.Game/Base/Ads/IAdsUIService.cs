namespace Tormel.Game.Base.Ads;

/// <summary>What is seen around an advert or break.</summary>
public interface IAdsUIService
{
    /// <summary>Covers the screen; the game counts as busy with itself, not as left.</summary>
    void SetLoadingAd();

    /// <summary>Ends when the cover has faded in.</summary>
    Task Transition();

    void SetLoadingAdComplete();

    void ShowNoAdsAvailablePopup();
}
