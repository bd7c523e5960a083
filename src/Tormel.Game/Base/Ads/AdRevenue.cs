using Tormel.Game.Base.Analytics.Revenue;

namespace Tormel.Game.Base.Ads;

/// <summary>Notes down what a single advert has brought.</summary>
static class AdRevenue
{
    public const string UsDollars = "USD";

    /// <summary>Also adds it to what the player's adverts were worth so far.</summary>
    public static void Earn(double dollars, string format)
    {
        if (dollars <= 0)
            return;
        LtvService.Instance.IncreaseAdLtv((float)dollars);
        LtvService.Instance.Report();
        LtvManager.GetInstance().UpdateRevenue((float)dollars);
        Report(dollars, UsDollars, "local", format);
    }

    /// <param name="more">What else is known of the advert.</param>
    public static void Report(
        double amount,
        string currency,
        string network,
        string format,
        params ReadOnlySpan<CorvaneParameter> more
    )
    {
        if (amount <= 0)
            return;
        Tracking.Instance.Track(
            "ad_revenue",
            [
                ("value", amount),
                ("currency", currency),
                ("ad_network", network),
                ("ad_format", format),
                .. more,
            ]
        );
    }
}
