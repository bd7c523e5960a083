using System.Globalization;

namespace Tormel.Game.Base.Analytics;

/// <summary>What breaks and purchases were worth so far, and where features publish their live values.</summary>
public sealed class LtvService : Singleton<LtvService>
{
    readonly Dictionary<LtvParam, Func<object>> published = [];

    /// <summary>Raised with both totals after either was set.</summary>
    public event Action<LtvChangedArgs>? LtvChanged;

    public double AdLtv
    {
        get => AnalyticsSaves.AdLtv.Value;
        set => Set(AnalyticsSaves.AdLtv, value);
    }

    public double IapLtv
    {
        get => AnalyticsSaves.IapLtv.Value;
        set => Set(AnalyticsSaves.IapLtv, value);
    }

    public void IncreaseAdLtv(float amount)
    {
        if (amount < 0)
            throw new ArgumentOutOfRangeException(
                nameof(amount),
                $"Cannot increase Ltv by a negative amount {amount}"
            );
        AdLtv += amount;
    }

    public void IncreaseIapLtv(float amount)
    {
        if (amount < 0)
            throw new ArgumentOutOfRangeException(
                nameof(amount),
                $"Cannot increase Iap Ltv by a negative amount {amount}"
            );
        IapLtv += amount;
    }

    /// <summary>Publishes a live value; a later one takes the place of an earlier.</summary>
    public void RegisterRetrievingFunction(LtvParam param, Func<object> read) =>
        published[param] = read;

    public T RetrieveValue<T>(LtvParam param, T defaultValue)
    {
        if (!published.TryGetValue(param, out var read))
            return defaultValue;
        var value = read();
        return value is T typed
            ? typed
            : throw new InvalidCastException(
                $"Invalid cast for Ltv Request param {param} from type {value?.GetType()} to {typeof(T)}"
            );
    }

    /// <summary>Tells the event log what the player was worth so far.</summary>
    public void Report()
    {
        var total = AdLtv + IapLtv;
        Tracking.Instance.SetFirebaseUserProperty(
            "user_ltv",
            total.ToString(CultureInfo.InvariantCulture)
        );
        Tracking.Instance.Track("user_ltv", ("value", total), ("currency", "USD"));
    }

    void Set(Saved<float> total, double value)
    {
        total.Value = (float)value;
        LtvChanged?.Invoke(new(AdLtv, IapLtv));
    }
}

public readonly record struct LtvChangedArgs(double AdLtv, double IapLtv);
