/*
 * Pays a fixed number of coins from the place where the reward was taken, then logs them under the
 * season and track.
 */
namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>Coins.</summary>
public sealed record CoinsReward(int Amount) : IBattlePassRewardConfiguration
{
    public string RewardName => $"Coins_{Amount}";

    public RewardFace Face => RewardFace.Coins(Amount);

    public void Grant(GrantBattlePassRewardRequest request)
    {
        Contexts.sharedInstance.game.CollectCurrencyAt(
            CurrencyService.GoldCurrencyId,
            request.Position,
            Amount
        );
        // Comes after the collecting, because the balance sent is the one reported at this moment.
        Tracking.Instance.TrackBattlePassCurrencyReceived(
            request.Season,
            Amount,
            CurrencyService.GetGoldCurrencyBalance(),
            request.IsPremium
        );
    }
}
