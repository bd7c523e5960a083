namespace Tormel.Game.Base.Analytics.Revenue;

/// <summary>What adverts and purchases have brought over the player's whole time, in US dollars.</summary>
public sealed class LtvManager
{
    static readonly Saved<float> adRevenue = new("LtvManagerltv_storage_key", 0);
    static readonly Saved<float> purchases = new("LtvManageriap_ltv_storage_key", 0);
    static readonly Saved<int> conversion = new("LtvManagercv_history", -1);

    static LtvManager? instance;

    static LtvManager() => Statics.OnReset(static () => instance = null);

    public static LtvManager GetInstance() => instance ??= new LtvManager();

    public float LifeTimeRevenue => adRevenue.Value;
    public float IapLifetimeRevenue => purchases.Value;
    public bool IsBuyer => IapLifetimeRevenue > 0;

    /// <summary>How far the player has come in the eyes of campaigns; -1 before anybody has looked.</summary>
    public int ConversionValue => conversion.Value;

    public void UpdateRevenue(float revenue)
    {
        adRevenue.Value += revenue;
        MoravinEventUtils.SendRevenueEvents(revenue);
    }

    public void UpdateIAPRevenue(float revenue) => purchases.Value += revenue;

    public void UpdateConversionValue(int value) => conversion.Value = value;
}
