namespace Tormel.Game.Base.Ads;

/// <summary>Names under which those classes are reported; empty = not at all.</summary>
[Config("FendrixService")]
public interface IFendrixServiceConfig
{
    string TopUserLtvDays { get; }
    string Top30PercentInterstitial { get; }
    string Top20PercentInterstitial { get; }
    string Top10PercentInterstitial { get; }

    /// <summary>Names for single adverts that brought at least 10, 5, 2 and 1 US dollars.</summary>
    string[] RevenueTokens { get; }
}
