using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Base.Ads;

/// <summary>Offers the break card where others show an advert, if a remote value switches that kind on.</summary>
/// <param name="worth">
/// US dollars that a watched one counts for who works on the game, to see what follows from adverts that pay.
/// </param>
sealed class BreakProvider(string remoteKey, double worth = 0) : IAdProvider
{
    public bool IsEnabled => RemoteConfig.GetInstance().GetBool(remoteKey, false);

    public bool IsAdReady => true;

    public async Task<ShowRewardedVideoResult> ShowAd()
    {
        var result = await new BreakCard().Show();
        return result with
        {
            Revenue = result.Rewarded && Host.Current.Settings.IsDeveloper ? worth : 0,
        };
    }
}
