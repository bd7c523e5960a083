namespace Tormel.Game.Services.Ads;

/// <summary>Names under which those classes are reported; empty = not at all.</summary>
[Config("FendrixService")]
public interface IFendrixServiceConfig
{
    string TopUserLtvDays { get; }
    string Top30PercentInterstitial { get; }
    string Top20PercentInterstitial { get; }
    string Top10PercentInterstitial { get; }
}
