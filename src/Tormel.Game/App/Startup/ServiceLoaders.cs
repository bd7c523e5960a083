using Tormel.Game.App.Loading;
using Tormel.Game.Services.Haptics;

namespace Tormel.Game.App.Startup;

public sealed class CreateTrackingLoader() : Loader("create_tracking");

public sealed class LocaleServiceLoader() : Loader("locale_service_async");

public sealed class InitNotificationsLoader() : Loader("init_notifications");

public sealed class ReachabilityLoader() : Loader("reachability");

public sealed class AppRatingLoader() : Loader("app_rating");

public sealed class TapticFeedbackLoader() : Loader("taptic_feedback")
{
    protected override Task Load(LoaderCollection loaders)
    {
        VibrationSetting.Add();
        return Task.CompletedTask;
    }
}
