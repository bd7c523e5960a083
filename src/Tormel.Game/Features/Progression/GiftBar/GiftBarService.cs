using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.GiftBoxes;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Progression.GiftBar;

/// <summary>A gift that every won level brings nearer. What is in it belongs to the player as soon as it is earned.</summary>
public static class GiftBarService
{
    public const int Full = 100;
    const string Place = "gift_box";

    /// <summary>Tells its coins from those of gift boxes in levels.</summary>
    const int Bar = 1;

    static GameContext Game => Contexts.sharedInstance.game;

    static IGiftBoxConfig Config => Configs.GiftBox;

    public static int Progress => Game.hasGiftProgress ? Game.giftProgress.Value : 0;

    static int Opened => Game.hasGiftIndex ? Game.giftIndex.Value : 0;

    /// <summary>Percent before and after the last win.</summary>
    public static (int Before, int Now) LastWin { get; private set; }

    static GiftBarService() => Statics.OnReset(static () => LastWin = default);

    /// <summary>Nobody has to give anything for the first one.</summary>
    public static bool IsNextFree => Opened == 0 && Config.EnableFirstProgressionSkinFree;

    /// <summary>Counts a win, in the step in which it is saved.</summary>
    public static void Advance()
    {
        var before = Progress;
        var (least, end) = (Config.MinProgress, Config.MaxProgress);
        var gain =
            !Config.Enabled || !LevelService.IsNewWork ? 0
            : end > least ? RandomService.Game.Int(least, end)
            : least;
        LastWin = (before, Math.Min(before + gain, Full));
        if (gain > 0)
            Game.ReplaceGiftProgress(LastWin.Now);
    }

    /// <summary>The player has earned the gift: with it the bar is empty again.</summary>
    public static Treasure Earn()
    {
        var skin = ChooseSkin();
        Game.ReplaceGiftIndex(Opened + 1);
        Game.ReplaceGiftProgress(0);
        if (skin != null)
        {
            SkinService.Unlock(Game.GetEntityWithSkinId(skin.Id)!);
            return Treasure.Of(skin);
        }
        var (least, end) = (Config.MinCoinGet, Config.MaxCoinGet);
        var coins = end > least ? RandomService.Game.Int(least, end) : least;
        Grants.Owe(new(Place, LevelUpRewardType.Coin, coins, Bar));
        return Treasure.Of(coins, Config.CurrencySprite);
    }

    public static void Refuse() => Game.ReplaceGiftProgress(0);

    /// <summary>The coins of an earned gift, once.</summary>
    public static void Pay(Vector2 from) =>
        Grants.Pay(Place, from, $"lvl_{LevelService.CurrentLevel}", Bar);

    internal static void ForgetResult()
    {
        if (Game.hasGiftBoxResult)
            Game.RemoveGiftBoxResult();
    }

    /// <summary>Null when it comes to coins.</summary>
    static SkinData? ChooseSkin()
    {
        if (Opened == 0)
            return
                SkinService.GetLockedSkins([Config.FirstSkin], SkinUnlockType.Progress)
                    is [var first]
                ? first
                : NextSkin;
        var weights = Config.CoinsPercentage + Config.PuzzlePercentage + Config.SkinPercentage;
        return weights > 0 && RandomService.Game.Int(0, weights) >= Config.CoinsPercentage
            ? NextSkin
            : null;
    }

    static SkinData? NextSkin =>
        SkinService
            .GetLockedSkins(SkinUnlockType.Progress, static skin => !skin.isSkinUnlockable)
            .FirstOrDefault();
}
