namespace Tormel.Game.Base.Ads;

/// <summary>Adverts when the game is opened. A desktop has none.</summary>
[Config("Service")]
public interface IServiceConfig
{
    /// <summary>Without effect, as the next ones: there are no adverts to tell apart.</summary>
    string AttributionAppToken { get; }
    string IosAppId { get; }
    BannerPosition BannerPosition { get; }
    string AndroidAppOpenAdUnitId { get; }
    string IosAppOpenAdUnitId { get; }

    [Remote]
    bool AppOpenAdsEnabled { get; }

    /// <summary>Seconds after the first start without them.</summary>
    [Remote]
    int AppOpenAdsInitialAdFreeSeconds { get; }

    /// <summary>Shorter absences bring none.</summary>
    [Remote]
    int AppOpenAdsMinAppPauseSeconds { get; }

    /// <summary>Without effect: nothing warns of an advert at the start.</summary>
    [Remote]
    bool AppOpenAdsSplashWarningDisplayed { get; }

    /// <summary>Seconds that the start waits for one.</summary>
    [Remote]
    float AppOpenMaxAdLoadingWaitTime { get; }

    /// <summary>Without effect, as the next ones: nobody is told where players come from.</summary>
    string AttributionNotificationPermission { get; }
    string AttributionAdClicked { get; }
    string AttributionLevelComplete { get; }
    string AttributionNotificationOpen { get; }
    string AttributionDeeplinkOpen { get; }
    string AttributionConversionValue { get; }
}
