namespace Tormel.Game.Progression.Wallet;

/// <summary>
/// What the player owns. Money changes hands at once; icons that fly to a counter only follow.
/// </summary>
public static class CurrencyService
{
    public const string GoldCurrencyId = "GC";
    public const string PaintballsId = "paintballs";

    static readonly Purse[] purses =
    [
        new(GoldCurrencyId, WalletSaves.Coins, WalletSaves.CoinsSpent),
        new(PaintballsId, WalletSaves.Paintballs, WalletSaves.PaintballsSpent),
    ];

    public static int GetGoldCurrencyBalance() => GetBalance(GoldCurrencyId);

    public static int GetBalance(string id) => Purse(id).Balance;

    public static void AddGoldCurrency(int quantity) => Add(GoldCurrencyId, quantity);

    public static bool TryTakeGoldCurrency(int quantity) => TryTake(GoldCurrencyId, quantity);

    public static void Add(string id, int quantity)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(quantity);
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

    static Purse Purse(string id) =>
        Array.Find(purses, purse => purse.Id == id)
        ?? throw new KeyNotFoundException($"Currency {id} not found in wallet");

    static void Announce(string id) =>
        Contexts.sharedInstance.game.CreateEntity().AddCurrencyBalanceChanged(id, GetBalance(id));
}
