namespace Tormel.Game.Base.Wallet;

/// <summary>
/// What the player owns. Money changes hands at once; icons that fly to a counter only follow.
/// </summary>
public static class CurrencyService
{
    public const string GoldCurrencyId = "GC";
    public const string PaintballsId = "paintballs";

    public static int GetGoldCurrencyBalance() => WalletSaves.Coins.Value;

    public static int GetBalance(string id) => Purse(id).Balance;

    public static void AddGoldCurrency(int quantity) => Add(GoldCurrencyId, quantity);

    public static bool TryTakeGoldCurrency(int quantity) => TryTake(GoldCurrencyId, quantity);

    /// <summary>Hands over coins that were won; their icons fly from a point of the screen.</summary>
    /// <param name="location">Where in the game, for the event log.</param>
    public static void Pay(int amount, string location, Vector2 from, string details = "")
    {
        Contexts.sharedInstance.game.CollectCurrencyAt(GoldCurrencyId, from, amount);
        Tracking.Instance.TrackCurrencyReceived(
            location,
            amount,
            GetGoldCurrencyBalance(),
            details
        );
    }

    /// <summary>A negative quantity is taken away, whatever there is.</summary>
    public static void Add(string id, int quantity)
    {
        Purse(id).Add(quantity);
        Announce(id);
    }

    /// <summary>False, and nothing changes, when there is too little.</summary>
    public static bool TryTake(string id, int quantity)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(quantity);
        if (!Purse(id).TryTake(quantity))
        {
            Log.Error($"Not enough funds to retrieve from {id}");
            return false;
        }
        Announce(id);
        return true;
    }

    /// <summary>
    /// Buys for coins. First <paramref name="choose"/> says what it will be, then the coins are taken, then its answer
    /// hands the thing over; so nobody pays for nothing.
    /// </summary>
    /// <param name="location">Where in the game, for the event log.</param>
    /// <returns>False, and nothing changes, when there are too few coins or there is nothing left to choose.</returns>
    public static bool Buy(int price, string location, Func<Action?> choose, string details = "")
    {
        ArgumentOutOfRangeException.ThrowIfNegative(price);
        if (GetGoldCurrencyBalance() < price || choose() is not { } handOver)
            return false;
        TryTakeGoldCurrency(price);
        handOver();
        Tracking.Instance.TrackCurrencySpend(location, price, GetGoldCurrencyBalance(), details);
        return true;
    }

    /// <summary>A currency begins with its id in the tuning of the app.</summary>
    static Purse Purse(string id) =>
        Configs.App.CurrencyIds.Contains(id)
            ? new(id)
            : throw new KeyNotFoundException($"Currency {id} not found in wallet");

    static void Announce(string id) =>
        Contexts.sharedInstance.game.CreateEntity().AddCurrencyBalanceChanged(id, GetBalance(id));
}
