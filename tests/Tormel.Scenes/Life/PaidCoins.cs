using Tormel.Game.Services.Analytics;

namespace Tormel.Scenes.Life;

/// <summary>All coins that the game says it has paid or taken. There must be as many in the purse.</summary>
sealed class PaidCoins
{
    readonly List<int> payments = [];

    /// <summary>Payments that are known to be saved.</summary>
    int safe;

    public int Sum => payments.Sum();

    public int Earned => payments.Where(static amount => amount > 0).Sum();

    /// <summary>To be called for each start of the game.</summary>
    public void Listen() => Tracking.Instance.FirebaseEventLogged += Note;

    public void IsSaved() => safe = payments.Count;

    /// <summary>A power cut takes the last moments, payments and coins alike; false when it took only one of them.</summary>
    public bool ForgetUnsaved(int coins)
    {
        var kept = payments.Count;
        while (kept > safe && payments.Take(kept).Sum() != coins)
            kept--;
        payments.RemoveRange(kept, payments.Count - kept);
        return Sum == coins;
    }

    void Note(string name, IReadOnlyList<CorvaneParameter> values)
    {
        if (
            name is "currency_receive" or "currency_spend"
            && values.Any(static value => IsOfCoins(value.StringValue))
        )
            payments.Add(
                (int)values.First(static value => value.ParameterName == "amount").LongValue
                    * (name == "currency_receive" ? 1 : -1)
            );
    }

    /// <summary>A season reports the coins of its levels under its own name.</summary>
    static bool IsOfCoins(string? text) =>
        text == "SoftCurrency"
        || text?.EndsWith("_free", StringComparison.Ordinal) == true
        || text?.EndsWith("_premium", StringComparison.Ordinal) == true;

    /// <summary>The last ones.</summary>
    public override string ToString() => string.Join(", ", payments.TakeLast(5));
}
