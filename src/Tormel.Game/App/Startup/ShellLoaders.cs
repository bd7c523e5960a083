using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Startup;

public sealed class InitCorvaneLoader() : Loader("init_corvane");

public sealed class CreateLocalBackendLoader() : Loader("create_local_backend");

public sealed class SetBannerBackgroundLoader() : Loader("set_banner_background");

public sealed class UiLoader() : Loader("ui_async");

public sealed class PreWarmLoader() : Loader("prewarm_addressed_assets");

public sealed class DestroyTempSplashScreenLoader() : Loader("destroy_temp_splash_screen_loader");
