using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>The player takes a reward.</summary>
/// <param name="Position">Where on the screen; coins fly from there.</param>
/// <param name="CanOpenPopup">False where the player sees it in another way.</param>
public readonly record struct GrantBattlePassRewardRequest(
    BattlePassEntity RewardEntity,
    Vector2 Position,
    bool CanOpenPopup
)
{
    public bool IsPremium => RewardEntity.battlePassType.Value == BattlePassTrackType.Premium;

    public IBattlePassConfig Season =>
        BattlePassService.GetBattlePassFromRewardEntity(RewardEntity)!.battlePassConfig.Value;
}
