using Tormel.Game.App.Tuning;

namespace Tormel.Game.Services.Ads;

/// <summary>Offers the break card where others show an advert, if a remote value switches that kind on.</summary>
sealed class BreakProvider(string remoteKey) : IAdProvider
{
    public bool IsEnabled => RemoteConfig.GetInstance().GetBool(remoteKey, false);

    public bool IsAdReady => true;

    public Task<ShowRewardedVideoResult> ShowAd() => new BreakCard().Show();
}
