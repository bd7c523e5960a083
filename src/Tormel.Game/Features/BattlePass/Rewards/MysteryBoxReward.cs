/*
 * Grants a mystery box by passing its reward type and the season's tracking id on to
 * MysteryBoxService.
 */
using Tormel.Game.Features.Progression.MysteryBox;

namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>Something that shows only when it is opened.</summary>
public sealed record MysteryBoxReward(LevelUpRewardType RewardType) : IBattlePassRewardConfiguration
{
    const int Coins = 100;

    public string RewardName => "MysteryBox";

    public RewardFace Face => new("gift", Localization.KeyTormelBattlePassMysteryBoxName);

    /// <summary>
    /// With a popup the box opens in the middle of the screen; without one, at the place the reward
    /// was taken.
    /// </summary>
    public void Grant(GrantBattlePassRewardRequest request) =>
        MysteryBoxService.OpenMysteryBox(
            RewardType,
            request.Season.TrackingId,
            request.CanOpenPopup ? Screen.Middle : request.Position,
            request.CanOpenPopup,
            Coins
        );
}
