namespace Tormel.Game.Progression.Wallet;

/// <summary>The balance of one currency and what was ever spent of it, both saved with every change.</summary>
sealed class Purse(Saved<int> balance, Saved<int> spent)
{
    public int Balance => balance.Value;

    public void Add(int amount) => balance.Value = Sum(balance.Value, amount);

    public bool TryTake(int amount)
    {
        if (balance.Value < amount)
            return false;
        balance.Value -= amount;
        spent.Value = Sum(spent.Value, amount);
        return true;
    }

    static int Sum(int a, int b) => (int)Math.Min((long)a + b, int.MaxValue);
}
