namespace Tormel.Game.Base.Ads;

/// <summary>Shows one kind of advert or break.</summary>
public interface IAdProvider
{
    bool IsEnabled { get; }
    bool IsAdReady { get; }

    Task<ShowRewardedVideoResult> ShowAd();
}
