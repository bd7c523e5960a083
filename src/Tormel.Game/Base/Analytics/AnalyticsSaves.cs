namespace Tormel.Game.Base.Analytics;

public static class AnalyticsSaves
{
    public static readonly Saved<bool> Consent = new("Corvane.Analytics.Consent", true);

    /// <summary>Made by chance at the first start: it says nothing about the computer or its owner.</summary>
    public static readonly Saved<string> PlayerId = new("Tormel.Analytics.PlayerId", "");
    public static readonly Saved<float> AdLtv = new("Corvane.Ads.Ltv", 0);
    public static readonly Saved<float> IapLtv = new("Corvane.Iap.Ltv", 0);
}
