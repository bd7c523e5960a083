using Tormel.Game.Base.Analytics;

namespace Tormel.Scenes.Life;

/// <summary>All coins that the game says it has paid or taken. There must be as many in the purse.</summary>
sealed class PaidCoins
{
    readonly List<(string Place, int Amount)> payments = [];
    readonly Dictionary<string, int> tokens = [];

    /// <summary>Payments that are known to be saved.</summary>
    int safe;

    public int Sum => SumOf(payments.Count);

    public int Earned => payments.Sum(static payment => Math.Max(0, payment.Amount));

    public int Spent => Earned - Sum;

    /// <summary>To be called for each start of the game.</summary>
    public void Listen() => Tracking.Instance.FirebaseEventLogged += Note;

    public void IsSaved() => safe = payments.Count;

    /// <summary>A power cut takes the last moments, payments and coins alike; false when it took only one of them.</summary>
    public bool ForgetUnsaved(int coins)
    {
        var kept = payments.Count;
        while (kept > safe && SumOf(kept) != coins)
            kept--;
        payments.RemoveRange(kept, payments.Count - kept);
        return Sum == coins;
    }

    /// <summary>How much came from where, and how much went there.</summary>
    public IEnumerable<string> Places =>
        payments
            .GroupBy(static payment => payment.Place)
            .Select(static place => (place.Key, Sum: place.Sum(static one => one.Amount)))
            .OrderByDescending(static place => place.Sum)
            .Select(static place => $"{place.Key} {place.Sum}");

    int SumOf(int count) => payments.Take(count).Sum(static payment => payment.Amount);

    /// <summary>How many tokens of seasons came from where.</summary>
    public IEnumerable<string> Tokens =>
        tokens.Select(static place => $"{place.Key} {place.Value}");

    void Note(string name, IReadOnlyList<CorvaneParameter> values)
    {
        if (
            name == "currency_receive"
            && values.Any(static value => value.ParameterName == "level_tokens")
        )
            tokens[Find("location").StringValue!] =
                tokens.GetValueOrDefault(Find("location").StringValue!)
                + (int)Find("amount").LongValue;
        if (
            name is "currency_receive" or "currency_spend"
            && values.Any(static value => IsOfCoins(value.StringValue))
        )
            payments.Add(
                (
                    Find("location").StringValue ?? "",
                    (int)Find("amount").LongValue * (name == "currency_receive" ? 1 : -1)
                )
            );

        CorvaneParameter Find(string key) => values.First(value => value.ParameterName == key);
    }

    /// <summary>A season reports the coins of its levels under its own name.</summary>
    static bool IsOfCoins(string? text) =>
        text == "SoftCurrency"
        || text?.EndsWith("_free", StringComparison.Ordinal) == true
        || text?.EndsWith("_premium", StringComparison.Ordinal) == true;

    /// <summary>The last ones.</summary>
    public override string ToString() => string.Join(", ", payments.TakeLast(5));
}
