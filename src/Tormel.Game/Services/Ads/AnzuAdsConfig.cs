namespace Tormel.Game.Services.Ads;

/// <summary>Boards with adverts beside the pile. A desktop has none.</summary>
[Config("AnzuAds")]
public interface IAnzuAdsConfig
{
    [Remote]
    bool AnzuAdsEnabled { get; }

    /// <summary>First level with them, counted from 1.</summary>
    [Remote]
    int AnzuAdsMinLevel { get; }
}
