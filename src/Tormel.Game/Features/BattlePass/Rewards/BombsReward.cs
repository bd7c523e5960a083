using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.SpecialBlocks.PowerUps;

namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>Bombs to throw. Who can't throw them yet gets such as are placed in the pile.</summary>
public sealed record BombsReward(int Amount) : IBattlePassRewardConfiguration
{
    public string RewardName => $"Consumable_Bomb_{Amount}";

    public RewardFace Face => new("bomb", $"{Amount}");

    public void Grant(GrantBattlePassRewardRequest request)
    {
        var type = Unlocks.Reached(Configs.TormelBomb.MinLevel)
            ? PowerupType.Bomb
            : PowerupType.BombV2;
        PowerupService.AddPowerUps(type, Amount);
        // In the same save as the mark that it was taken.
        PowerupService.SaveStock([Contexts.sharedInstance.game.GetEntityWithPowerupAmount(type)!]);
        if (!request.CanOpenPopup)
            return;
        MysteryBoxPopupView.Show(new(LevelUpRewardType.Bomb, "bomb", ""), Amount);
        PowerupService.TrackPowerUpReceived(
            type,
            Amount,
            PowerupService.GetAmount(type),
            $"battlePass_booster_{request.Season.TrackingId}"
        );
    }
}
