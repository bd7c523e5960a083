using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Startup;

public sealed class CreateTrackingLoader() : Loader("create_tracking");

/// <summary>Events of the start-up were held back until now.</summary>
public sealed class InitializeAnalyticsLoader() : Loader("initialize_analytics")
{
    protected override Task Load(LoaderCollection loaders)
    {
        Tracking.Instance.Init();
        return Task.CompletedTask;
    }
}

public sealed class CreateAdsLoader() : Loader("create_ads_async");

public sealed class LocaleServiceLoader() : Loader("locale_service_async");

public sealed class InitLocalizationLoader() : Loader("init_localization");

public sealed class InitAudioLoader() : Loader("init_audio_addressed_assets");

public sealed class InitNotificationsLoader() : Loader("init_notifications");

public sealed class ReachabilityLoader() : Loader("reachability");

public sealed class AppRatingLoader() : Loader("app_rating");

public sealed class TapticFeedbackLoader() : Loader("taptic_feedback");
