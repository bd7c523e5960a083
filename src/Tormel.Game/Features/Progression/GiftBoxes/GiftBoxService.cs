using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>Which levels have a gift box, and what is in it.</summary>
public static class GiftBoxService
{
    public const string Place = "gift_box";

    public static readonly Matcher<GameEntity> GiftBoxMatcher = GameMatcher
        .AllOf(GameMatcher.GiftBox)
        .NoneOf(GameMatcher.Destroyed);

    /// <summary>The level whose box was opened last: it has no second one, should it have to be won again.</summary>
    static readonly Saved<int> lastLevel = new("Tormel.GiftBox.LastLevel", -1);

    static GameContext Game => Contexts.sharedInstance.game;

    static ITormelGiftBoxConfig Config => Configs.TormelGiftBox;

    public static Group<GameEntity> GetGiftBoxes(GameContext game) => game.GetGroup(GiftBoxMatcher);

    public static bool CheckGiftsEnabled(ITormelGiftBoxConfig config) =>
        config is { LevelStart: >= 0, LevelInterval: > 0 };

    /// <summary>The present level has one. A level that was won before has none.</summary>
    public static bool IsGiftBoxLevel(Contexts contexts) =>
        LevelService.IsMainTrack
        && (
            contexts.game.isGiftBoxForceEnabled
            || CheckGiftsEnabled(Config)
                && !LevelService.IsLevelComplete(LevelService.CompletedLevels)
                && lastLevel.Value != LevelService.CompletedLevels
                && (LevelService.CompletedLevels + 1).IsInIntervalSequence(
                    Config.LevelStart,
                    Config.LevelInterval
                )
        );

    /// <param name="setupLevelCompleteBlocker">The level doesn't end before the box was offered.</param>
    public static GameEntity CreateGiftBox(
        GameContext game,
        Vector3Int position,
        bool setupLevelCompleteBlocker = true
    )
    {
        var box = game.CreateEntity();
        box.isGiftBox = true;
        box.AddPosition3(position);
        box.isCleanUpWithLevel = true;
        box.isLevelCompleteBlocker = setupLevelCompleteBlocker;
        box.AddAsset(ViewAssets.NameOf<GiftBoxView>());
        return box;
    }

    /// <summary>
    /// The player has earned what is in the box. A skin is the player's at once; coins are owed until the box is open.
    /// </summary>
    public static Treasure Open()
    {
        if (LevelService.IsMainTrack)
            lastLevel.Value = LevelService.CompletedLevels;
        if (NextSkin is { } skin)
        {
            SkinService.Unlock(Game.GetEntityWithSkinId(skin.Id)!);
            return Treasure.Of(skin);
        }
        var (least, end) = (Config.CurrencyRewardMin, Config.CurrencyRewardMax);
        var coins = end > least ? RandomService.Game.Int(least, end) : least;
        Grants.Owe(new(Place, LevelUpRewardType.Coin, coins));
        return Treasure.Of(coins, Config.CurrencyRewardIcon);
    }

    /// <summary>The coins of an opened box, once.</summary>
    public static void Pay(Vector2 from) =>
        Grants.Pay(Place, from, $"lvl_{LevelService.CurrentLevel}");

    static SkinData? NextSkin =>
        SkinService
            .GetLockedSkins(SkinUnlockType.GiftBox, static skin => !skin.isSkinUnlockable)
            .FirstOrDefault();
}
