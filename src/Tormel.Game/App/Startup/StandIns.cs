using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Startup;

// What a phone has and a desktop doesn't. The steps keep their place in the order and finish at once.

public sealed class AddressedAssetsLoader() : Loader("addressed_assets_async");

public sealed class FirebaseLoader() : Loader("firebase_async");

public sealed class StageServicesLoader() : Loader("stage_services_async");

public sealed class StageCrashReporterLoader() : Loader("stage_crash_reporter");

public sealed class ShowAppOpenAdsLoader() : Loader("ShowAppOpenAds");

public sealed class InitAdsLoader() : Loader("initialize_ads");

public sealed class SetDefaultAdsDisabledStrategyLoader()
    : Loader("set_default_ads_disabled_strategy");

public sealed class CheckNotificationsPermissionsLoader()
    : Loader("check_notifications_permissions_ui");

public sealed class AttributionServiceLoader() : Loader("attribution_service");
