using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.Lives;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Progression.MysteryBox;

/// <summary>
/// Turns a kind of reward into something the player doesn't have yet. When there is nothing left of that kind, coins take
/// its place.
/// </summary>
public static class MysteryBoxService
{
    static readonly Dictionary<LevelUpRewardType, Func<string, Treasure?>> sources = [];

    static GameContext Game => Contexts.sharedInstance.game;

    static MysteryBoxService()
    {
        SetDefaults();
        Statics.OnReset(SetDefaults);
    }

    /// <summary>A feature that has things to give away says how.</summary>
    /// <param name="give">Hands one over, won at a place, and tells what it was; null when the player has all.</param>
    public static void AddSource(LevelUpRewardType type, Func<string, Treasure?> give) =>
        sources[type] = give;

    /// <param name="from">Where coins fly from.</param>
    /// <param name="coins">What it pays if it comes to coins; any below 1 = as much as chance decides.</param>
    /// <returns>What was in it; null for a type that no box holds.</returns>
    public static Treasure? OpenMysteryBox(
        LevelUpRewardType type,
        string location,
        Vector2 from,
        bool showsPopup,
        int coins = -1
    )
    {
        Tracking.Instance.OpenMysteryBox(location);
        var amount = coins < 1 || type == LevelUpRewardType.Skin ? GetCoinReward() : coins;
        var treasure = HandOver(new(location, type, amount), from);
        if (showsPopup && treasure != null)
            MysteryBoxPopupView.Show(treasure, amount);
        return treasure;
    }

    /// <summary>The next of the skins that cost coins; null when the player has them all.</summary>
    public static SkinData? NextSkin =>
        SkinService.GetLockedSkins(SkinUnlockType.Money).FirstOrDefault();

    /// <summary>Gives the player a thing of a kind; null when there is none left, and nothing takes its place.</summary>
    public static Treasure? GiveOne(LevelUpRewardType type, string place) =>
        sources.TryGetValue(type, out var give) ? give(place) : null;

    /// <summary>Gives the player a prize, or its coins when there is nothing of its type to give.</summary>
    /// <param name="insteadOf">Tells the event log why it came to coins.</param>
    public static Treasure? HandOver(Prize prize, Vector2 from, string insteadOf = "")
    {
        if (prize.Type is LevelUpRewardType.None or LevelUpRewardType.Bomb)
        {
            Log.Warn($"Normal level up incorrect reward type: {prize.Type}");
            return null;
        }
        if (GiveOne(prize.Type, prize.Place) is { } treasure)
            return treasure;
        CurrencyService.Pay(prize.Coins, prize.Place, from, insteadOf);
        return Treasure.Of(prize.Coins, Configs.TormelLevelUp.CurrencyRewardIcon);
    }

    public static int GetCoinReward()
    {
        var (min, max) = (
            Configs.TormelLevelUp.FallBackRewardMinCoins,
            Configs.TormelLevelUp.FallBackRewardMaxCoins
        );
        return max > min ? RandomService.Game.Int(min, max) : min;
    }

    static void SetDefaults()
    {
        sources.Clear();
        AddSource(LevelUpRewardType.Skin, static _ => GiveSkin());
        AddSource(LevelUpRewardType.Life, static _ => GiveLives());
    }

    static Treasure? GiveSkin()
    {
        if (NextSkin is not { } skin)
            return null;
        SkinService.Unlock(Game.GetEntityWithSkinId(skin.Id)!);
        return Treasure.Of(skin);
    }

    static Treasure GiveLives()
    {
        var lives = Configs.LivesOnMainTrack.LifeOnLevelUpAmount;
        Game.CreateEntity()
            .AddLifeOperationRequest(
                LivesOnMainTrackService.LifeCategoryId,
                LifeOperation.AddFullHearts,
                lives
            );
        return new(LevelUpRewardType.Life, "heart", $"+{lives}");
    }
}
