/*
 * Gives a skin as a pass reward, or 100 coins when it is unlocked already or unknown. GetFace
 * shows beforehand which it will be. Grant hands the reward over first and then shows a popup to
 * match, if the request allows one.
 */
using Tormel.Game.Progression.MysteryBox;
using Tormel.Game.Progression.Rank;
using Tormel.Game.Skins.Collection;
using Tormel.Game.Skins.Pictures;

namespace Tormel.Game.BattlePass.Rewards;

/// <summary>A skin for blocks, trails, taps or wins. Who has it already gets coins.</summary>
public sealed record SkinReward(string Skin) : IBattlePassRewardConfiguration
{
    const int CoinsInstead = 100;

    /// <summary>
    /// Looked up at each use, so it follows the world of the current run; null when no skin has
    /// this id.
    /// </summary>
    GameEntity? Entity => Contexts.sharedInstance.game.GetEntityWithSkinId(Skin);

    SkinData? Data => Entity?.skinData.Value;

    /// <summary>
    /// An unknown skin has no type and ends in the last case, as "BlockSkin_" with its id.
    /// </summary>
    public string RewardName =>
        Data?.Type switch
        {
            SkinType.Trails => $"TrailSkin_{Skin}",
            SkinType.Tap => $"TapSkin_{Skin}",
            SkinType.WinEffect => $"WinSkin_{Skin}",
            _ => $"BlockSkin_{Skin}",
        };

    /// <summary>
    /// Once granted, the skin is unlocked, so without isTaken a claimed reward would turn into
    /// coins on the screen.
    /// </summary>
    public RewardFace GetFace(bool isTaken) =>
        isTaken || Entity is { isSkinUnlocked: false }
            ? new(SkinPicture.Of(Data), NameOfKind)
            : RewardFace.Coins(CoinsInstead);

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
        // Comes before the check below, so the player gets the reward even when no popup may open.
        var isNew = AwardBattlePassSkinOrCoins(request);
        if (!request.CanOpenPopup || Entity == null)
            return;
        if (isNew)
            MysteryBoxPopupView.Show(
                new(LevelUpRewardType.Skin, SkinPicture.Of(Data), Data!.LocalizedName, Skin)
            );
        else
            MysteryBoxPopupView.Show(new(LevelUpRewardType.Coin, "coins", ""), CoinsInstead);
    }

    /// <returns>Whether the player has got the skin.</returns>
    bool AwardBattlePassSkinOrCoins(GrantBattlePassRewardRequest request)
    {
        var season = request.Season;
        if (Entity is { isSkinUnlocked: false } skin)
        {
            // Replaced before the unlock, so the skin already carries the season's type when
            // Unlock runs.
            skin.ReplaceSkinUnlockType(season.Look.SkinUnlockType);
            SkinService.Unlock(skin);
            return true;
        }
        // An owned skin gets here too and is no error; only an unknown id is logged. Both are
        // paid.
        if (Entity == null)
            Log.Error($"Could not find skin with id {Skin}");
        CurrencyService.Pay(
            CoinsInstead,
            season.TrackingId,
            request.Position,
            "skin_fallback_currency"
        );
        return false;
    }
}
