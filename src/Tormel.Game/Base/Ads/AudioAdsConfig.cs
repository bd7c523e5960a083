namespace Tormel.Game.Base.Ads;

/// <summary>Adverts to listen to. A desktop has none.</summary>
[Config("AudioAds")]
public interface IAudioAdsConfig
{
    [Remote]
    bool AudioAdsEnabled { get; }

    /// <summary>First level with them, counted from 1.</summary>
    [Remote]
    int AudioAdsMinLevel { get; }

    /// <summary>Seconds between two of them.</summary>
    [Remote]
    int AudioAdsIntervalSeconds { get; }

    /// <summary>Seconds after the start without them.</summary>
    [Remote]
    int AudioAdsInitialAdFreeSeconds { get; }
}
