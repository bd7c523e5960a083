/*
 * Unlocks one skin, named by its id, or pays 100 coins when there is nothing to unlock. The skin's
 * entity is looked up at each use, so name, face and coins follow its present state. Grant decides
 * between skin and coins first, carries that out, and then shows the matching popup if one is
 * allowed.
 */
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Pictures;

namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>A skin for blocks, trails, taps or wins. Who has it already gets coins.</summary>
public sealed record SkinReward(string Skin) : IBattlePassRewardConfiguration
{
    GameEntity? Entity => Contexts.sharedInstance.game.GetEntityWithSkinId(Skin);

    SkinData? Data => Entity?.skinData.Value;

    /// <summary>
    /// An id without an entity has no type and falls to the last case, as block skins do.
    /// </summary>
    public string RewardName =>
        Data?.Type switch
        {
            SkinType.Trails => $"TrailSkin_{Skin}",
            SkinType.Tap => $"TapSkin_{Skin}",
            SkinType.WinEffect => $"WinSkin_{Skin}",
            _ => $"BlockSkin_{Skin}",
        };

    public RewardFace Face => new(SkinPicture.Of(Data), NameOfKind);

    /// <summary>
    /// Gives 0 only for a skin that exists and is still locked; an unlocked or unknown one gives
    /// 100.
    /// </summary>
    public int CoinsInstead => Entity is { isSkinUnlocked: false } ? 0 : 100;

    string NameOfKind =>
        Data?.Type switch
        {
            SkinType.Trails => Localization.KeyTormelBattlePassTrailSkinName,
            SkinType.Tap => Localization.KeyTormelBattlePassTapSkinName,
            SkinType.WinEffect => Localization.KeyTormelBattlePassWinSkinName,
            _ => Localization.KeyTormelBattlePassBlockSkinName,
        };

    public void Grant(GrantBattlePassRewardRequest request)
    {
        // Kept from before the unlocking. Read afterwards it would be 100, and the popup would
        // show coins for a skin just won.
        var coins = CoinsInstead;
        if (coins > 0)
            PayInstead(coins, request);
        else
        {
            // Zero coins means the entity exists, so it can't be null here. The unlock type is set
            // before Unlock runs, so it is already in place by then.
            Entity!.ReplaceSkinUnlockType(request.Season.Look.SkinUnlockType);
            SkinService.Unlock(Entity);
        }
        // An unknown skin is paid out in coins, but without a popup.
        if (!request.CanOpenPopup || Entity == null)
            return;
        if (coins > 0)
            MysteryBoxPopupView.Show(new(LevelUpRewardType.Coin, "coins", ""), coins);
        else
            MysteryBoxPopupView.Show(
                new(LevelUpRewardType.Skin, SkinPicture.Of(Data), Data!.LocalizedName, Skin)
            );
    }

    void PayInstead(int coins, GrantBattlePassRewardRequest request)
    {
        // The error is only logged; the player still gets the coins.
        if (Entity == null)
            Log.Error($"Could not find skin with id {Skin}");
        CurrencyService.Pay(
            coins,
            request.Season.TrackingId,
            request.Position,
            "skin_fallback_currency"
        );
    }
}
