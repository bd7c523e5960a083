namespace Tormel.Game.Base.Wallet;

/// <summary>The balance of one currency and what was ever spent of it, both saved with every change.</summary>
readonly struct Purse(string id)
{
    public int Balance => WalletSaves.Balance[id];

    public void Add(int amount) => WalletSaves.Balance[id] = Sum(Balance, amount);

    public bool TryTake(int amount)
    {
        if (Balance < amount)
            return false;
        WalletSaves.Balance[id] = Balance - amount;
        WalletSaves.Spent[id] = Sum(WalletSaves.Spent[id], amount);
        return true;
    }

    static int Sum(int a, int b) => (int)Math.Min((long)a + b, int.MaxValue);
}
