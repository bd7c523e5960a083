namespace Tormel.Game.Services.Analytics;

static class AnalyticsSaves
{
    public static readonly Saved<bool> Consent = new("Corvane.Analytics.Consent", true);
    public static readonly Saved<float> AdLtv = new("Corvane.Ads.Ltv", 0);
    public static readonly Saved<float> IapLtv = new("Corvane.Iap.Ltv", 0);
}
