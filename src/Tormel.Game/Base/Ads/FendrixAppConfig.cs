namespace Tormel.Game.Base.Ads;

/// <summary>Who counts as a player that watches many adverts. Only the event log knows.</summary>
[Config("FendrixApp")]
public interface IFendrixAppConfig
{
    /// <summary>US dollars that adverts must have brought.</summary>
    [Remote]
    float TopPercentLtv { get; }

    /// <summary>Days since the first start, at least.</summary>
    [Remote]
    int TopPercentDaysMin { get; }

    /// <summary>Days since the first start, at most.</summary>
    [Remote]
    int TopPercentDaysMax { get; }

    /// <summary>Adverts seen for the first class.</summary>
    [Remote]
    int Top30PercentInterstitial { get; }

    /// <summary>For the second.</summary>
    [Remote]
    int Top20PercentInterstitial { get; }

    /// <summary>For the third.</summary>
    [Remote]
    int Top10PercentInterstitial { get; }
}
