using Tormel.Game.Features.SpecialBlocks.CoinMultiplier;

namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>The coins of a won level. They are owed from the win on and paid by its popup.</summary>
static class LevelEndCoins
{
    const string Place = "level_end";

    static GameContext Game => Contexts.sharedInstance.game;

    public static int Amount => Game.hasLevelEndCurrency ? Game.levelEndCurrency.Value : 0;

    public static bool AreOwed => Grants.Owed(Place) > 0;

    /// <summary>Unless something else that the level brought has done so.</summary>
    public static void OweOnce()
    {
        if (LevelService.IsMainTrack && !AreOwed)
            Owe();
    }

    public static void Owe()
    {
        if (Amount > 0)
            Grants.Owe(new(Place, LevelUpRewardType.Coin, Amount));
    }

    /// <summary>Pays once, however often it is called.</summary>
    /// <param name="level">The layout that was won, counted from 0.</param>
    /// <param name="from">Where the coins fly from.</param>
    /// <param name="times">More than 1 after a break.</param>
    public static void Pay(int level, Vector2 from, int times = 1) =>
        Pay(from, times, (coins, balance) =>
            Tracking.Instance.TrackCurrencyReceived(Place, coins, balance, $"lvl_{level}")
        );

    /// <summary>The same from a multiplier bar, which reports what it made of the coins.</summary>
    public static void PayFromBar(Vector2 from, int times) =>
        Pay(from, times, (coins, balance) =>
            Tracking.Instance.TrackCoins(coins * times, balance, times, Place)
        );

    static void Pay(Vector2 from, int times, Action<int, int> report)
    {
        foreach (var prize in Grants.Take(Place))
        {
            Game.CollectCurrencyAt(CurrencyService.GoldCurrencyId, from, prize.Coins * times);
            report(prize.Coins, CurrencyService.GetGoldCurrencyBalance());
        }
    }
}
