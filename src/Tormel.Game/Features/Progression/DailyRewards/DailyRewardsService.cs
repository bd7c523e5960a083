using Tormel.Game.Features.Progression.MysteryBox;

namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>One reward for each day on which the player is there. Days are counted from 0.</summary>
public static class DailyRewardsService
{
    const string Place = "daily_reward";

    static GameContext Game => Contexts.sharedInstance.game;

    public static DailyReward[] Rewards => Configs.DailyRewards.Rewards;

    /// <summary>So many rewards are open.</summary>
    public static int Streak => Contexts.sharedInstance.gameState.dailyRewardStreak.Value;

    public static bool IsTaken(int day) =>
        Game.GetEntityWithDailyRewardId(day) is { isDailyRewardAwarded: true };

    public static bool CanTake(int day) => day < Streak && !IsTaken(day);

    /// <summary>Whoever has all skins gets the day's coins in place of another one.</summary>
    public static bool BringsSkin(int day) =>
        Rewards[day].Skin && MysteryBoxService.NextSkin != null;

    /// <param name="days">Looks at so many days only; 0 = all.</param>
    public static bool HasTakenAll(int days = 0) =>
        Enumerable
            .Range(0, days > 0 ? Math.Min(days, Rewards.Length) : Rewards.Length)
            .All(IsTaken);

    /// <summary>Opens the reward of one more day. After the last one the row begins anew.</summary>
    internal static void CountDay()
    {
        var streak = Streak + 1;
        if (streak > Rewards.Length && HasTakenAll())
        {
            for (var day = 0; day < Rewards.Length; day++)
                SetTaken(day, false);
            streak -= Rewards.Length;
        }
        Contexts.sharedInstance.gameState.ReplaceDailyRewardStreak(streak);
    }

    /// <summary>Hands over the reward of a day, once.</summary>
    /// <param name="from">Where coins fly from.</param>
    /// <returns>What it was; null when there is nothing to take.</returns>
    public static Treasure? Take(int day, Vector2 from)
    {
        if (!CanTake(day))
            return null;
        SetTaken(day, true);
        Game.GetEntityWithDailyRewardId(day)!.isDailyRewardCollected = true;
        var (coins, skin) = Rewards[day];
        if (!skin)
            return MysteryBoxService.HandOver(new(Place, LevelUpRewardType.Coin, coins), from);
        var treasure = MysteryBoxService.HandOver(
            new(Place, LevelUpRewardType.Skin, coins),
            from,
            insteadOf: "skin_fallback_currency"
        );
        // It is put on before the player's eyes, in the skin screen.
        if (treasure?.SkinId is { } id)
            Game.GetEntityWithSkinId(id)!
                .ReplaceSkinAutoSelectDelay(
                    DailyRewardsPopup.TimeToSee + Configs.Theme.ScreenAnimationDuration + 0.3f
                );
        return treasure;
    }

    static void SetTaken(int day, bool taken)
    {
        Game.GetEntityWithDailyRewardId(day)!.isDailyRewardAwarded = taken;
        DailyRewardsSaves.Claimed[day] = taken ? 1 : 0;
    }
}
