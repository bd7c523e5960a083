using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Startup;

public sealed class InitCorvaneLoader() : Loader("init_corvane");

public sealed class CreateLocalBackendLoader() : Loader("create_local_backend");

public sealed class LocalBackendUserDataLoader() : Loader("local_backend_user_data_async");

public sealed class InitThemesLoader() : Loader("init_themes_addressed_assets");

public sealed class SetBannerBackgroundLoader() : Loader("set_banner_background");

public sealed class AddressedAssetsCatalogLoader() : Loader("addressed_assets_catalog");

public sealed class CreateAppSystemsLoader() : Loader("create_app_systems");

public sealed class InitAppSystemsLoader() : Loader("init_app_systems");

public sealed class UiLoader() : Loader("ui_async");

public sealed class SafeAreaLoader() : Loader("safe_area");

public sealed class PreWarmLoader() : Loader("prewarm_addressed_assets");

public sealed class DestroyTempSplashScreenLoader() : Loader("destroy_temp_splash_screen_loader");

/// <summary>Starts the game; the player can play once it has begun.</summary>
public sealed class GameSwitcherLoader() : Loader("game_switcher")
{
    protected override Task Load(LoaderCollection loaders)
    {
        GameStateService.Instance.IsGameReady = true;
        return Task.CompletedTask;
    }
}
