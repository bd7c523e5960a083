using Tormel.Game.Base.Loading;

namespace Tormel.Game.Main.Startup;

// Steps without work of their own: they keep their place in the order and their names in the event log.

// The hub of the game, its saved game and the interface are there as soon as somebody asks for them.

public sealed class InitCorvaneLoader() : Loader("init_corvane");

public sealed class CreateLocalBackendLoader() : Loader("create_local_backend");

public sealed class UiLoader() : Loader("ui_async");

public sealed class CreateTrackingLoader() : Loader("create_tracking");

// All assets lie on the machine: nothing has to be fetched, and the first popups open within two frames.

public sealed class AddressedAssetsLoader() : Loader("addressed_assets_async");

public sealed class DestroyTempSplashScreenLoader() : Loader("destroy_temp_splash_screen_loader");

// What a phone has and a desktop doesn't.

public sealed class FirebaseLoader() : Loader("firebase_async");

public sealed class StageServicesLoader() : Loader("stage_services_async");

public sealed class StageCrashReporterLoader() : Loader("stage_crash_reporter");

public sealed class SetDefaultAdsDisabledStrategyLoader()
    : Loader("set_default_ads_disabled_strategy");

public sealed class AppRatingLoader() : Loader("app_rating");

public sealed class SetBannerBackgroundLoader() : Loader("set_banner_background");
