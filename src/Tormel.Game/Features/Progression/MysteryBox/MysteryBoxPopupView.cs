using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.MysteryBox;

/// <summary>Shows what was in a mystery box. The player has it already.</summary>
[ViewAsset("MysteryBoxRewardPopup")]
public sealed class MysteryBoxPopupView : SimplePopup
{
    const float OpenTime = 0.6f;

    /// <param name="amount">How many coins or bombs it is.</param>
    public static void Show(Treasure treasure, int amount = 0) =>
        Contexts
            .sharedInstance.game.Open<MysteryBoxPopupView>(isPooled: true)
            .AddMysteryBoxPopup(
                treasure.Type,
                treasure.Picture,
                treasure.SkinId,
                treasure.Type is LevelUpRewardType.Coin or LevelUpRewardType.Bomb ? amount : null
            );

    protected override void Build()
    {
        var chest = new TreasureChest();
        Figure(chest);
        Add(Title(Localization.KeyTormelMysteryBoxPopupTitle));
        if (LinkedEntity is { hasMysteryBoxPopup: true, mysteryBoxPopup: var found })
            Add(Pop(OpenTime, Show(found)));
        Add(At(0.9f, MainAnswer(Localization.KeyTormelMysteryBoxPopupContinueButton)));
        At(OpenTime, chest.Open);
    }

    Well Show(MysteryBoxPopupComponent found) =>
        found.LevelUpRewardType switch
        {
            LevelUpRewardType.Coin => Tile(found.Sprite ?? "coins", $"+{found.CoinAmount!.Value}"),
            LevelUpRewardType.Bomb => Tile(found.Sprite ?? "bomb", $"+{found.CoinAmount!.Value}"),
            LevelUpRewardType.Life => Tile(
                found.Sprite ?? "heart",
                $"+{Configs.LivesOnMainTrack.LifeOnLevelUpAmount}"
            ),
            LevelUpRewardType.Puzzle => Tile(
                found.Sprite ?? "puzzle",
                Localization.KeyTormelBattlePassPuzzleName
            ),
            LevelUpRewardType.Skin => ShowSkin(found),
            var type => throw new ArgumentOutOfRangeException(
                nameof(found),
                type,
                "No box holds this."
            ),
        };

    Well ShowSkin(MysteryBoxPopupComponent found)
    {
        var skin = Contexts.game.GetEntityWithSkinId(found.SkinId!)?.skinData.Value;
        return Tile(found.Sprite ?? SkinPicture.Of(skin), skin?.LocalizedName ?? "");
    }
}
