using Tormel.Game.Progression.Rank;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.SpecialBlocks.CoinMultiplier;

namespace Tormel.Game.Levels.Ending;

/// <summary>The coins of a won level. They are owed from the win on and paid by its popup.</summary>
static class LevelEndCoins
{
    const string Place = "level_end";

    static GameContext Game => Contexts.sharedInstance.game;

    public static int Amount => Game.hasLevelEndCurrency ? Game.levelEndCurrency.Value : 0;

    public static void Owe()
    {
        if (Amount > 0)
            Grants.Owe(new(Place, LevelUpRewardType.Coin, Amount));
    }

    /// <summary>Pays once, however often it is called.</summary>
    /// <param name="level">The layout that was won, counted from 0.</param>
    /// <param name="from">Where the coins fly from.</param>
    /// <param name="times">More than 1 after a break.</param>
    public static void Pay(int level, Vector2 from, int times = 1)
    {
        foreach (var prize in Grants.Take(Place))
        {
            Game.CollectCurrencyAt(CurrencyService.GoldCurrencyId, from, prize.Coins * times);
            Tracking.Instance.TrackCurrencyReceived(
                Place,
                prize.Coins,
                CurrencyService.GetGoldCurrencyBalance(),
                $"lvl_{level}"
            );
        }
    }

    /// <summary>The same from a multiplier bar, which reports what it made of the coins.</summary>
    public static void PayFromBar(Vector2 from, int times)
    {
        foreach (var prize in Grants.Take(Place))
        {
            var amount = prize.Coins * times;
            Game.CollectCurrencyAt(CurrencyService.GoldCurrencyId, from, amount);
            var balance = CurrencyService.GetGoldCurrencyBalance();
            Tracking.Instance.TrackCoins(amount, balance, times, Place);
        }
    }
}
